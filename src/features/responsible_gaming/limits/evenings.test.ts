/*
 * Plays random evenings on which players set limits, and checks that forms show what is in force
 * and that an order changes no field but the one touched. The controllers send their commands to
 * FakeBackend; the test takes them from there, runs them in the sandbox's World, and answers,
 * refuses, delays or loses them. `wanted` records what was ordered, to be compared with the world
 * after each evening. Broken rules are gathered in `faults`, so a run goes on to its end.
 */
import { expect, test, vi } from "vitest";
import type { Command, JsonObject } from "@/core/backend/protocol";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { Random } from "../../../../sandbox/Random";
import { World } from "../../../../sandbox/World";
import type { WorldConnection } from "../../../../sandbox/WorldConnection";
import { DepositLimitController } from "./DepositLimitController";
import { readDepositLimits } from "./DepositLimits";
import { DudLimitsController } from "./DudLimitsController";
import { type FilledLimitForm, fillFromLimits, untouchedForm } from "./LimitFormState";
import { LossLimitController } from "./LossLimitController";
import { type LimitFieldName, limitPeriods } from "./limitRules";

/**
 * Players of the sandbox world, which looks them up by these names.
 */
const accounts = ["demo", "demo-dollar", "demo-wallets"];
const forms = ["deposit", "sport", "casino", "loss"] as const;
type Form = (typeof forms)[number];

/** For each form: its kind of limit, and the command that loads the limits in force. */
const ways = {
  deposit: { kind: "deposit", command: "user_limits" },
  sport: { kind: "dud", command: "get_client_sport_dud_limit" },
  casino: { kind: "dud", command: "get_client_casino_dud_limit" },
  loss: { kind: "loss", command: "get_sport_loss_limit" },
} as const;

const on = { enabled: true };
const kind = { ...on, values: { daily: on, weekly: on, monthly: on } };
const values = { deposit: kind, dud: kind, loss: kind };

/** One start of the app, with all forms open. */
function openApp(backend: FakeBackend, player: FakePlayer) {
  // A restart builds new controllers, so nothing they held survives; the backend and the player
  // stay the same.
  const deposit = new DepositLimitController(backend, player);
  const dud = new DudLimitsController(backend, player);
  const loss = new LossLimitController(backend, player);
  // The bets bring the keys `sport` and `casino`, so that each of `forms` finds its store here.
  const limits = { deposit: deposit.limits, ...dud.limits, loss: loss.limits };
  for (const controller of [deposit, dud, loss]) controller.start();
  for (const form of forms) limits[form].watch();
  return {
    limits,
    submit(form: Form, texts: FilledLimitForm["submitted"]) {
      if (form === "deposit") deposit.setDepositLimits(texts);
      else if (form === "loss") loss.setLossLimits(texts);
      else dud.setDudLimits(form, texts);
    },
    close() {
      for (const controller of [deposit, dud, loss]) controller.dispose();
    },
  };
}

/** Players who set limits while connections drop, loads fail, the app restarts and accounts change. */
class Evenings {
  /**
   * A set, so that a rule broken many times is reported once for each form.
   */
  readonly faults = new Set<string>();
  orders = 0;
  private readonly world = new World();
  private readonly backend = new FakeBackend();
  private readonly player = new FakePlayer();
  /**
   * Fields are set in the order they are written, so the backend and the player have to come
   * first.
   */
  private app = openApp(this.backend, this.player);
  private account = "demo";
  /** The latest order: which field of which form the player has touched, and what they typed. */
  private touched = { form: "deposit" as Form, field: "daily" as LimitFieldName, text: "" };
  /** The latest limit ordered for each field, from all orders that have reached the backend. */
  private readonly wanted = new Map<string, string>();

  constructor(private readonly random: Random) {}

  /**
   * Each evening has four steps: one in ten restarts the app, one in ten changes the account, and
   * the rest set a limit. A chance above 0.9 falls among the latter, so one step in ten drops the
   * connection right after an order.
   */
  play() {
    this.disconnect();
    this.settle();
    for (let step = 0; step < 4; step += 1) {
      const chance = this.random.next();
      if (chance < 0.1) this.restart();
      else if (chance < 0.2) this.changeAccount();
      else this.setLimit(this.random.pick(forms));
      if (chance > 0.9) this.disconnect();
      // Checked before and after the answers, since a form mustn't show a wrong limit in between
      // either.
      for (const form of forms) this.checkShown(form);
      this.settle();
      for (const form of forms) this.checkShown(form);
    }
    alertQueue.reset();
  }

  /** Skips to the next evening. By then, all higher limits are in force. */
  sleep() {
    vi.setSystemTime(Date.now() + this.random.between(30, 60) * 3_600_000);
    const body = { to: new Date().toISOString() };
    // The world keeps its own calendar, so it is moved to the same time as the clock.
    this.world.routes.answer({ method: "POST", url: "/sandbox/calendar", host: "", body });
    for (const account of accounts) {
      for (const form of forms) this.checkWanted(account, form);
    }
  }

  end() {
    this.app.close();
    vi.runOnlyPendingTimers();
  }

  private restart() {
    this.app.close();
    this.app = openApp(this.backend, this.player);
  }

  /**
   * Comes after `settle` has emptied the queue, so no order for the former account can be carried
   * out for the new one.
   */
  private changeAccount() {
    this.account = this.random.pick(accounts);
    setCurrentUserId(this.account);
    this.player.forget();
    this.disconnect();
  }

  /** Commands in flight may have reached the backend or not; none gets an answer. */
  private disconnect() {
    for (const command of this.backend.takeSent()) {
      // Carried out without an answer: the limit is set, but the app has to find that out by
      // loading again.
      if (this.random.next() < 0.5) this.carryOut(command);
    }
    this.backend.reconnect();
    this.player.load();
  }

  private setLimit(form: Form) {
    const { value: limits, load } = this.app.limits[form];
    // Without limits there is no form to fill in, so this step only starts a load.
    if (!limits) return load();
    const field = this.random.pick(limitPeriods);
    const text = String(Math.round(this.random.between(1, 500)));
    // One text typed and its period selected, as a player would leave the form. The other fields
    // are filled from the limits in force.
    const state = { ...untouchedForm, typed: { [field]: text }, period: field };
    const { canSubmit, submitted } = fillFromLimits(state, { kind: ways[form].kind, limits });
    if (!canSubmit) return;
    // Has to be set before the order is submitted, since `carryOut` reads it to know which field
    // the command is about.
    this.touched = { form, field, text };
    this.orders += 1;
    this.app.submit(form, submitted);
  }

  /** Each request is answered, refused or delayed, or gets lost on the way there or back. */
  private settle() {
    // Answers can make the controllers send more commands, so this repeats until none are left.
    for (let sent = this.backend.takeSent(); sent.length > 0; sent = this.backend.takeSent()) {
      const late = sent.filter((command) => !this.answerInTime(command));
      if (late.length === 0) continue;
      // Moves the fake clock on first, so that timers set for up to 35 seconds have run before a
      // late answer comes. About half of the late commands get no answer here.
      vi.advanceTimersByTime(35_000);
      for (const command of late) if (this.random.next() < 0.5) this.answer(command);
    }
  }

  /**
   * Of 100 commands, about 3 are neither carried out nor answered in time, 3 are carried out
   * without an answer, 6 are refused without being carried out, and 88 are answered. False means
   * that the command is late.
   */
  private answerInTime(command: Command): boolean {
    const chance = this.random.next();
    if (chance < 0.03) return false;
    if (chance < 0.06) this.carryOut(command);
    else if (chance < 0.12) this.backend.refuse(command.rid ?? "");
    else this.answer(command);
    return chance >= 0.06;
  }

  private answer(command: Command) {
    this.backend.answer(command.rid ?? "", this.carryOut(command));
  }

  private carryOut({ command, params }: Command): JsonObject {
    // Commands that set limits can carry all periods, so they don't tell which one the player
    // changed; `touched` does. The order is recorded even if its answer gets lost, since the limit
    // is in force by then.
    if (command.startsWith("set_")) {
      const { form, field, text } = this.touched;
      this.wanted.set(`${this.account} ${form} ${field}`, text);
    }
    return this.ask(command, this.account, params);
  }

  private ask(command: string, account: string, params: JsonObject = {}): JsonObject {
    // The handlers get a connection with nothing but its player; the cast hides that the rest is
    // missing.
    const connection = { player: this.world.players.get(account) } as WorldConnection;
    return this.world.commands.get(command)?.(params, connection) as JsonObject;
  }

  /**
   * Asks the world directly, past the fake backend, so checking sends no command and can't be
   * delayed or refused.
   */
  private readInForce(account: string, form: Form) {
    return readDepositLimits(this.ask(ways[form].command, account).details as JsonObject);
  }

  private checkShown(form: Form) {
    const { value: shown, isSaving } = this.app.limits[form];
    // While a form is empty or still saving, it doesn't claim to show what is in force.
    if (!shown || isSaving) return;
    const inForce = this.readInForce(this.account, form);
    for (const field of limitPeriods) {
      // Compared as text, because two equal Decimals are different objects. A missing limit
      // becomes "undefined" on both sides.
      if (`${shown[field]}` !== `${inForce[field]}`)
        this.faults.add(`${form}: shown, not in force`);
    }
  }

  private checkWanted(account: string, form: Form) {
    const inForce = this.readInForce(account, form);
    for (const field of limitPeriods) {
      const wanted = this.wanted.get(`${account} ${form} ${field}`);
      // A field without an order is "undefined" here, so it must have no limit in force either.
      // This finds orders that also changed a neighbouring field.
      if (`${inForce[field]}` !== `${wanted}`) this.faults.add(`${form}: changed, but not touched`);
    }
  }
}

test.each([
  ["all periods at once", "rivolo", 500],
  ["one period at a time", "torbelan_de", 500],
])("evenings of setting limits, %s", (_name, brand, evenings) => {
  setCurrentFlavor(brand);
  setSiteConfigJson({ options: { user_profile_settings: { limits: { values } } } });
  setCurrentUserId("demo");
  // The fixed seed gives the same random choices on each run, so a failure can be repeated.
  const life = new Evenings(new Random(26));
  for (let evening = 0; evening < evenings; evening += 1) {
    life.play();
    life.sleep();
  }
  life.end();
  expect([...life.faults]).toEqual([]);
  // Without enough orders, an empty list of faults would prove little, so there must be more than
  // one an evening on average.
  expect(life.orders).toBeGreaterThan(evenings);
});
