/*
 * Plays random, impatient players against a simulated backend and records where the slip and the
 * backend disagree. Each run is driven by a seed: it wraps the sending of orders to know what was
 * drawn when they were given, takes 70 random steps amid network faults, lets everything settle,
 * then compares prices, balances and placed bets. Findings don't stop a run. They are gathered in
 * counts and log, which all runs share and the test writes to a file at the end.
 */
import { writeFileSync } from "node:fs";
import { Decimal } from "decimal.js";
import { afterEach, expect, test, vi } from "vitest";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { NetworkLog } from "@/core/backend/NetworkLog";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { resetPages } from "@/core/navigation/openPage";
import { currentUserId } from "@/core/session/currentUserId";
import { clearSessionValues } from "@/features/auth/sessionValues";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { BetslipController } from "@/features/betslip/BetslipController";
import { channelTo } from "~tests/channelTo";
import { FakePhone } from "~tests/FakePhone";
import { takeErrors } from "~tests/reportedErrors";
import appConfig from "../../../assets/config/config_1.0.0.json";
import { Random } from "../../../sandbox/Random";
import { World } from "../../../sandbox/World";
import { type DudCard, isCardValid } from "./cards/DudCard";

const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);
const log: string[] = [];
const counts = new Map<string, number>();
/**
 * Counts every occurrence but keeps the details of the first three alone, so a key seen 40 times
 * is listed with 40 and three traces.
 */
const note = (key: string, detail = "") => {
  const n = (counts.get(key) ?? 0) + 1;
  counts.set(key, n);
  if (detail && n <= 3) log.push(`${key}\n    ${detail}`);
};

/**
 * An order as the player saw it when tapping, with the statuses heard since, of which the last one
 * counts. The stake holds the amounts of all its bets as JSON, which makes it the order's key in
 * the checks at the end.
 */
interface Order {
  stake: string;
  player: string;
  mode: number;
  cards: readonly DudCard[];
  statuses: string[];
  time: number;
  bets?: unknown;
}

const names = ["demo", "demo-dollar", "demo-bonus", "demo-super"];

async function run(seed: number) {
  const random = new Random(seed);
  const chance = (share: number) => random.next() < share;
  // An empty list gives undefined despite the type, which tapPrice allows for.
  const pick = <T>(list: readonly T[]) => list[Math.floor(random.next() * list.length)]!;
  // A copy, since the imported config is shared by all runs.
  const options = structuredClone(appConfig.betting_options) as any;
  options.place_dud_notifications.alert.enabled = chance(0.5);
  options.super_dud.confirmation.enabled = chance(0.5);
  setSiteConfigJson({
    ...appConfig,
    betting_options: options,
    login: { remember_me: { enabled: true } },
  } as any);
  const world = new World({ seed });
  world.start();
  const phone = new FakePhone();
  const socket = new CorvexSocket(channelTo(world), "uid", new NetworkLog());
  const session = new UserSessionController(socket, phone.preferences, phone.secureStore, () =>
    socket.resetSession(),
  );
  const betslip = new BetslipController(socket);
  betslip.start();
  let oddsMode = 0;
  const follow = () =>
    betslip.refreshFromUser(session, { settings: { oddsMode, oddsFormat: 0 } } as any);
  session.addListener(follow);
  socket.init().then(() => session.start());
  await pass(500);

  const orders: Order[] = [];
  const trace: string[] = [];
  // Starts with the clock in seconds, to one decimal: 12345678 ms gives 12345.7.
  const say = (what: string) =>
    trace.push(`${Math.round((Date.now() % 1e8) / 100) / 10} [${currentUserId()}] ${what}`);
  // Records a finding with the last 30 trace lines and goes on, so one run can report several.
  const fail = (key: string, what: string) =>
    note(key, `seed ${seed}: ${what}\n      ${trace.slice(-30).join("\n      ")}`);

  // Which orders the slip gives, and what it's told of each.
  const requests = (betslip.placement as any).requests;
  const send = requests.send.bind(requests);
  let current: Omit<Order, "statuses" | "time"> | undefined;
  // Notes the order before passing it on, because the wrapped socket.ask below looks it up in
  // pending. The spread brings the cards and the mode of the tap; stake, player and time are those
  // of the moment of sending.
  requests.send = (id: any, command: any, onOutcome: any) => {
    const stake = JSON.stringify(command.params.bets.map((bet: any) => bet.Amount));
    const given: Order = {
      ...current!,
      stake,
      player: currentUserId(),
      statuses: [],
      time: Date.now(),
    };
    given.bets = command.params.bets;
    pending.push(given);
    send(id, command, (outcome: any) => {
      given.statuses.push(outcome.status);
      say(`OUTCOME ${stake} ${outcome.status} ${outcome.answer?.errorCode ?? ""}`);
      onOutcome(outcome);
    });
  };

  const pending: Order[] = [];
  let isPressing = false;
  const ask = socket.ask.bind(socket);
  socket.ask = (command: any, onOutcome: any) => {
    if (command.command === "create_bets") {
      // Found by identity: the command has to carry the very array that requests.send was given.
      // An order that is asked twice is found twice and stands in orders twice.
      const given = pending.findLast(({ bets }) => bets === command.params.bets)!;
      const events = (one: Order) =>
        (one.bets as any[]).flatMap((bet) => bet.Events.map((event: any) => event.SelectionId));
      say(`ORDER ${given.stake} ${command.rid} ${events(given)}`);
      // Earlier orders of the same player whose fate is open and that share an outcome with this
      // one. Placing those again without a question could stake twice.
      const open = orders.filter(
        (one) =>
          one.player === given.player &&
          ["unknown", undefined].includes(one.statuses.at(-1)) &&
          events(one).some((id) => events(given).includes(id)),
      );
      if (open.length > 0 && !isPressing)
        fail(
          "placed again without a question",
          `${given.stake} after ${open.map((one) => one.stake)}`,
        );
      // A button of an alert was pressed, so the player has decided. The older orders no longer
      // count as open.
      if (isPressing) for (const one of open) one.statuses.push("given up");
      orders.push(given);
    }
    return ask(command, onOutcome);
  };
  // Counts up over the whole run, so no two cards get the same stake.
  let cents = 0;
  const gamesOf = (live: boolean) =>
    [...world.sport.games].filter((game) => game.isLive === live && game.item.children.size > 0);
  // Chosen once, so that taps, price changes and suspensions meet on the same few games: up to
  // three live ones and five others.
  const fixed = [...gamesOf(true).slice(0, 3), ...gamesOf(false).slice(0, 5)];
  const tapPrice = () => {
    const game = pick(fixed);
    const market = pick([...game.item.children.values()].slice(0, 4));
    const event = market && pick([...market.children.values()]);
    if (!event?.fields.price || game.isOver) return;
    betslip.toggleSelection({
      eventId: event.id,
      gameId: game.item.id,
      marketId: market.id,
      price: Number(event.fields.price),
    });
  };
  const pressAlert = () => {
    const alert = alertQueue.alerts.at(-1);
    if (!alert) return;
    const action = pick(alert.actions);
    alertQueue.close(alert);
    say(`press "${action.label}" of "${alert.title}"`);
    // Holds only while onPressed runs, so just the orders that it sends at once pass as confirmed.
    isPressing = true;
    action.onPressed?.();
    isPressing = false;
  };

  session.loginWithCredentials(pick(names), "demo");
  await pass(500);
  for (let i = 0; i < 3; i++) tapPrice();
  for (let step = 0; step < 70; step++) {
    if (world.faults.list.length > 2) world.faults.clear();
    // Repetition is the weight: "place" has 4 of 32 entries, so it comes up once in eight steps on
    // average. "wait" has no branch and just lets time pass.
    const action = pick([
      "login",
      "login",
      "logout",
      "price",
      "price",
      "price",
      "clear",
      "stake",
      "stake",
      "place",
      "place",
      "place",
      "place",
      "twice",
      "break",
      "break",
      "drop",
      "delay",
      "refuse",
      "lose",
      "late",
      "tab",
      "mode",
      "alert",
      "alert",
      "alert",
      "set",
      "set",
      "suspend",
      "resume",
      "end",
      "wait",
    ]);
    // Comes on top of the drawn action. Orders are given only while no alert is open, so one left
    // alone would block them.
    if (alertQueue.alerts.length > 0 && chance(0.7)) pressAlert();
    if (action === "login" && !session.isLoggedIn && !session.isLoading) {
      const name = pick(names);
      say(`login ${name}`);
      session.setRememberMe(true);
      session.loginWithCredentials(name, "demo");
    } else if (action === "logout" && session.isLoggedIn && chance(0.3)) {
      say("logout");
      session.logout();
    } else if (action === "price") tapPrice();
    else if (action === "clear" && chance(0.15)) betslip.clearAll();
    else if (action === "tab") betslip.cards.selectTab(pick(betslip.cards.tabState.items));
    else if (action === "mode") {
      oddsMode = pick([0, 1, 2]);
      follow();
    } else if ((action === "place" || action === "twice") && alertQueue.alerts.length === 0) {
      // Each order has a stake of its own, by which it's known.
      const single = betslip.cards.tabState.items.find(({ tab }) => tab === "singleTab");
      if (betslip.cards.list[0]?.selectionsProblem && single) betslip.cards.selectTab(single);
      for (const card of betslip.cards.list) {
        cents += 1;
        // A lone card always gets a stake. The cents rise for blank cards too: if the second of
        // the first three stays blank, the stakes are 1.01 and 1.03.
        const isStaked = chance(0.5) || betslip.cards.list.length === 1;
        betslip.cards.setCardStake(card.id, isStaked ? (1 + cents / 100).toFixed(2) : "");
      }
      // This list is held while up to 0.9 seconds pass, so the tap may be for prices that have
      // changed since. The "unseen price" check at the end compares with these cards.
      const drawn = betslip.cards.list;
      note(
        `state ${betslip.context.isLoggedIn ? "player" : "guest"} ${betslip.cards.problem?.key} ${betslip.selections.length === 0 ? "empty" : ""} ${betslip.cards.list[0]?.stakeProblem?.key ?? ""} ${betslip.cards.list[0]?.selectionsProblem?.key ?? ""}`,
      );
      if (betslip.context.isLoggedIn && !betslip.cards.problem && drawn.some(isCardValid)) {
        if (chance(0.4)) await pass(Math.floor(random.next() * 900));
        // Asked again, since both can change during the pause.
        if (betslip.context.isLoggedIn && alertQueue.alerts.length === 0) {
          say(
            `tap ${action} ${drawn.filter(isCardValid).map((c) => `${c.type} ${c.stake} ${c.selections.map((s) => s.eventId)}`)}`,
          );
          // Read by the wrapper of requests.send, so it has to be set before placeBets.
          current = {
            stake: "",
            player: currentUserId(),
            mode: betslip.context.oddsMode,
            cards: drawn.filter(isCardValid),
          };
          betslip.placement.placeBets(drawn);
          if (action === "twice") {
            await pass(Math.floor(random.next() * 200));
            betslip.placement.placeBets(betslip.cards.list);
          }
        }
      }
    } else if (action === "break") {
      say("break");
      world.faults.add({ kind: "break" });
    } else if (action === "lose") {
      world.faults.add({
        kind: "break",
        moment: pick(["before", "during", "after"] as const),
        command: "create_bets",
        frames: 1,
      });
    } else if (action === "drop") {
      say("drop");
      world.faults.add({
        kind: "drop",
        way: pick(["in", "out"] as const),
        command: "create_bets",
        frames: 1,
      });
    } else if (action === "late") {
      say("late");
      // Up to 40 seconds, which the settling at the end outlasts.
      world.faults.add({
        kind: "delay",
        way: pick(["in", "out"] as const),
        command: "create_bets",
        ms: pick([2000, 20_000, 40_000]),
        frames: 1,
      });
    } else if (action === "delay" && chance(0.3)) {
      world.faults.add({ kind: "delay", ms: 3000, frames: 5 });
    } else if (action === "refuse" && chance(0.4)) {
      world.faults.add({
        kind: "refuse",
        code: pick([3, 20, 99]),
        command: "create_bets",
        frames: 1,
      });
    } else if (action === "alert") pressAlert();
    else if (["set", "suspend", "resume", "end"].includes(action)) {
      const game = pick(fixed);
      if (game.isOver) continue;
      const type = pick(["P1XP2", undefined]);
      // If the game has no markets, market is undefined and the loop throws. Such a step is simply
      // lost.
      try {
        if (action === "set") {
          const [market] = game.item.children.values();
          for (const event of market!.children.values())
            (world.sport as any).store.change(event, {
              price: Math.round((1.05 + random.next() * 5) * 100) / 100,
            });
        } else if (action === "suspend") game.suspend(type);
        else if (action === "resume") game.resume(type);
        else if (chance(0.15)) game.end();
      } catch {}
    }
    await pass(pick([0, 10, 300, 1000, 3000, 6000, chance(0.3) ? 35_000 : 100]));
  }
  // All is well again.
  world.faults.clear();
  // 160 seconds in all, four times the longest delay, so outstanding answers can still arrive.
  for (let i = 0; i < 8; i++) {
    await pass(20_000);
  }
  for (const game of fixed) {
    void game;
  }
  // What the slip shows is what there is.
  for (const selection of betslip.selections) {
    let found: any;
    let owner: any;
    for (const { item } of world.sport.games)
      for (const market of item.children.values())
        if (market.children.get(selection.eventId))
          [found, owner] = [market.children.get(selection.eventId), item];
    // An outcome that is gone counts as priced 0 and so as closed.
    const price = Number(found?.fields.price ?? 0);
    const isOpen = price > 0 && owner.fields.is_blocked !== 1;
    // A selection should be broken exactly when its outcome isn't open, so equal values are the
    // mismatch.
    if (selection.broken === isOpen)
      fail(
        "broken differs",
        `${selection.eventId} broken=${selection.broken} price=${price} loaded=${selection.isLoaded} blocked=${owner?.fields.is_blocked}`,
      );
    if (isOpen && !selection.newPrice?.eq(price))
      fail("price differs", `${selection.eventId} ${selection.newPrice} is ${price}`);
  }
  if (session.isLoggedIn) {
    const player = [...world.players.values()].find(
      ({ profile }) => String(profile.id) === currentUserId(),
    )!;
    if (!betslip.context.isLoggedIn) fail("slip says guest", "");
    else if (!betslip.context.balance.eq(player.balanceOf()))
      fail("balance differs", `${betslip.context.balance} is ${player.balanceOf()}`);
  } else if (betslip.context.isLoggedIn) fail("slip says player", "");
  if (betslip.placement.isPlacing) fail("placing for ever", "");

  // Each bet belongs to one order.
  note("orders", "");
  const placedBy = new Map<Order, number>();
  for (const player of world.players.values()) {
    for (const bet of player.bets.values()) {
      const amount = Number(bet.amount);
      // The amount is the link from a booked bet back to its order.
      const known = orders.filter((one) => JSON.parse(one.stake).includes(amount));
      if (known.length === 0) continue; // from the player's history
      const own = known.filter((one) => one.player === String(player.profile.id));
      if (own.length === 0)
        fail("bet of another player", `${player.username} ${JSON.stringify(bet)}`);
      for (const one of own.slice(-1)) placedBy.set(one, (placedBy.get(one) ?? 0) + 1);
      const [one] = own;
      if (!one) continue;
      // A card can stand for several bets: a stake of 1.05 on 3 bets is booked as 3.15.
      const card = one.cards.find((c) => new Decimal(c.stake || 0).times(c.betCount).eq(amount));
      if (card?.type === "single" && !bet.is_super_dud) {
        const drawn = card.selections[0]!.newPrice ?? card.selections[0]!.price!;
        const k = Number(bet.k);
        // Mode 2 takes any price, mode 1 the drawn one or better, the others that very price.
        // Drawn at 2.00 and booked at 1.90 is a finding in mode 1, booked at 2.10 isn't.
        const isFine = one.mode === 2 || (one.mode === 1 ? drawn.lte(k) : drawn.eq(k));
        if (!isFine)
          fail(
            "unseen price",
            `drawn ${drawn} booked ${k} mode ${one.mode} ${JSON.stringify(bet)}`,
          );
      }
    }
  }
  for (const one of orders) {
    note(`outcome ${one.statuses.join("+") || "none"}`);
    const bets = JSON.parse(one.stake) as number[];
    const done = [...world.players.values()]
      .flatMap(({ bets }) => [...bets.values()])
      .filter(({ amount }) => bets.includes(Number(amount))).length;
    // The same order may have been asked more than once. The number of its bets is conclusive only
    // if it was asked once.
    const again = orders.filter(({ stake }) => stake === one.stake);
    if (again.length === 1 && done > bets.length) fail("placed too often", `${one.stake} ${done}`);
    const last = one.statuses.at(-1);
    if (last === "accepted" && done < bets.length)
      fail("told accepted, isn't", `${one.stake} ${done}`);
    if ((last === "refused" || last === "notSent") && again.length === 1 && done > 0)
      fail(`told ${last}, is placed`, `${one.stake} ${done}`);
    // Noted without going through fail, with a trace cut down to logins, orders, outcomes, taps
    // and alerts.
    if (last === undefined && done > 0)
      note(
        "placed, never told",
        `seed ${seed}: ${one.stake}\n      ${trace.filter((line) => /login|logout|ORDER|OUTCOME|tap|press/.test(line)).join("\n      ")}`,
      );
  }
  betslip.dispose();
  session.dispose();
  socket.dispose();
  world.stop();
  // These hold state outside the run's own objects, so the next seed would start with what is left
  // in them.
  clearSessionValues();
  resetPages();
  alertQueue.reset();
  toastQueue.reset();
  for (const e of takeErrors())
    note(`error ${e.where}`, `${seed} ${(e.error as Error)?.stack ?? e.error}`);
  vi.clearAllTimers();
}

afterEach(() => vi.clearAllTimers());

test("a hurried bettor", async () => {
  // N and FROM choose the seeds: N=1 with FROM=17 replays run 17 alone.
  const n = Number(process.env.N ?? 20);
  const from = Number(process.env.FROM ?? 1);
  for (let seed = from; seed < from + n; seed++) await run(seed);
  writeFileSync(
    "build/betslip-hurried.log",
    `${[...counts].map(([k, v]) => `${v} ${k}`).join("\n")}\n\n${log.join("\n")}`,
  );
  // The log is the result. The test passes whenever all runs reach their end.
  expect(1).toBe(1);
}, 900_000);
