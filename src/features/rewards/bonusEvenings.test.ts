/*
 * Plays a long random life of bonuses against a simulated backend and then compares what the app
 * shows with what the backend's book holds. Each evening mixes gifts, orders, bets and dropped
 * connections, then calms down so that every request gets through before the comparison. Commands
 * that the app sends wait in the fake backend until the test carries them out in the sandbox
 * world, which keeps the true state. The world and the controllers live through all evenings, so
 * an error in one can surface in a later one. Differences gather in a set, which must be empty at
 * the end.
 */
import { expect, test, vi } from "vitest";
import type { Command, JsonObject } from "@/core/backend/protocol";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { objectsOf } from "@/core/parsing/listOf";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { findSwitcherState } from "@/features/betslip/cards/switchers";
import { createBonuses } from "~tests/createBonuses";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { enterBetslip, openBetslip } from "~tests/openBetslip";
import { selectionOf } from "~tests/selectionOf";
import type {
  BonusKind,
  BonusTerms,
  Bonus as BookedBonus,
} from "../../../sandbox/features/rewards/BonusBook";
import { Random } from "../../../sandbox/Random";
import { Refusal } from "../../../sandbox/Refusal";
import { World } from "../../../sandbox/World";
import type { WorldConnection } from "../../../sandbox/WorldConnection";
import type { Bonus } from "./bonuses/Bonus";

const accounts = ["demo-bonus", "demo"] as const;

const day = 24 * 3600;
const seen = { place: "sport", location: "sport" } as const;

const gifts: readonly BonusTerms[] = [
  { kind: "free bet", definition: 1, amount: 10, divisor: 2 },
  { kind: "free bet", definition: 1, amount: 20 },
  { kind: "boost", definition: 2, amount: 50, percent: 20 },
  { kind: "wagering", definition: 3, amount: 50, toWager: 500 },
  { kind: "free spins", definition: 4, amount: 20 },
];

/**
 * Translates the book's states into the app's acceptance names, so that both sides can be compared
 * as text.
 */
const acceptances = {
  offered: "notClaimed",
  "waiting for a deposit": "claimedButHaveNotMadeDeposit",
  active: "active",
} as const;

/**
 * The commands whose successes are counted. The test demands a minimum for each, so a run that
 * hardly uses one of them fails.
 */
const orders = ["claim_bonus", "convert_free_dud_to_money", "cancel_bonus", "create_bets"];

/**
 * A player who gets bonuses and uses them, while connections drop, answers get lost and accounts change.
 */
class Evenings {
  /**
   * Differences between app and book, as text. Being a set, it keeps a repeated difference just
   * once.
   */
  readonly faults = new Set<string>();
  /** How often each order was carried out. */
  readonly done = new Map(orders.map((command) => [command, 0]));
  private readonly world = new World();
  private readonly backend = new FakeBackend();
  private readonly player = new FakePlayer();
  private readonly bonuses = createBonuses(this.backend, this.player);
  private readonly betslip = openBetslip(this.backend);
  private account: string = accounts[0];
  /**
   * Raised before each use, so every added selection has a new number, starting with 1.
   */
  private lastPick = 0;

  constructor(private readonly random: Random) {
    // The app connects bonuses and betslip in the same way.
    this.bonuses.addListener(() => this.betslip.placement.followBonuses(this.bonuses));
    // Comes before the first `enter`, so that the controller already follows the session when the
    // player arrives.
    this.bonuses.start();
    this.enter(this.account);
  }

  /**
   * One evening: four steps of disorder, then a calm end. The check is only meaningful after
   * `calmDown`, because until then answers may be lost and the lists out of date.
   */
  play() {
    if (this.random.next() < 0.3) this.enter(this.random.pick(accounts));
    for (let step = 0; step < 4; step += 1) {
      this.give();
      if (this.random.next() < 0.3) this.bonuses.loadAll();
      this.settle();
      this.act();
      // Accepts each offer to repeat an order, so repeated orders meet both outcomes: the first
      // one was carried out, or it never arrived.
      for (const { actions } of alertQueue.alerts) {
        actions.find(({ label }) => label === "MONEY_REQUEST.AGAIN")?.onPressed?.();
      }
      // Happens before the second `settle`, so orders that were just given can lose their answers.
      if (this.random.next() < 0.1) this.disconnect();
      this.settle();
    }
    // Alerts left open would otherwise have their buttons pressed on the next evening.
    alertQueue.reset();
    toastQueue.reset();
    // Drops the bonuses' history: each answer would contain years of it.
    this.book.changes.splice(0);
    // Gifts and lost answers may have left the lists stale, so they're loaded once more before the
    // comparison.
    this.bonuses.loadAll();
    this.calmDown();
    this.check();
  }

  /** Some bonuses expire before the next evening. */
  sleep() {
    // `between` yields days: 0.5 becomes 0.5 * 86,400 * 1000 = 43,200,000 ms. Setting the time
    // moves the clock without firing timers.
    vi.setSystemTime(Date.now() + this.random.between(0.2, 3) * day * 1000);
  }

  end() {
    this.bonuses.dispose();
    this.betslip.dispose();
    vi.runOnlyPendingTimers();
  }

  /**
   * Looked up on each access, so it follows a change of account. Both names in `accounts` must
   * exist in the world.
   */
  private get book() {
    return this.world.players.get(this.account)!.bonuses;
  }

  /**
   * Also runs when the random pick is the account already in use, which covers logging in again as
   * the same player.
   */
  private enter(account: string) {
    this.account = account;
    setCurrentUserId(account);
    this.player.forget();
    enterBetslip(this.betslip);
    this.disconnect();
    enterBetslip(this.betslip, { id: account, balance: 250 });
  }

  /** Commands in flight may have reached the backend or not; none gets an answer. */
  private disconnect() {
    // The result of `carryOut` is dropped: the world may have changed, but the app doesn't learn
    // of it.
    for (const command of this.backend.takeSent()) {
      if (this.random.next() < 0.5) this.carryOut(command);
    }
    this.backend.reconnect();
    this.player.load();
  }

  /** Like the backend, keeps expired bonuses in the list until newer ones need their place. */
  private give() {
    // Holds at most eight bonuses. A full list loses its first one if that has expired, and the
    // free place is filled in a later step; otherwise nothing happens.
    const [oldest] = this.book.list;
    if (this.book.list.length < 8) this.book.give(this.random.pick(gifts));
    else if (oldest && this.book.isExpired(oldest)) this.book.remove(oldest, "the end");
  }

  private act() {
    const { orders, sportBonuses, casinoBonuses, freeSpins } = this.bonuses;
    // One number decides on one action, so the limits add up: 40% claim a bonus, 10% claim free
    // spins, 10% cancel, 10% sell a free bet and 30% bet. With 0.55, the player cancels a casino
    // bonus. If no bonus suits the action, the step passes without an order.
    const chance = this.random.next();
    const pick = <Item>(list: readonly Item[], use: (item: Item) => void) =>
      list.length > 0 && use(this.random.pick(list));
    const all = this.bonuses.allBonuses;
    if (chance < 0.4) {
      pick(
        all.filter(({ canAccept }) => canAccept),
        (one) => orders.claimBonus(one, seen),
      );
    } else if (chance < 0.5) pick(freeSpins.unclaimed.value, (one) => orders.claimFreeSpin(one));
    else if (chance < 0.6) pick(casinoBonuses.value, (one) => orders.cancelBonus(one, seen));
    else if (chance < 0.7) {
      pick(
        sportBonuses.value.filter(({ freeDudPercentage }) => !freeDudPercentage.isZero()),
        (one) => orders.convertFreeDudToMoney(one, seen),
      );
    } else this.bet();
  }

  private bet() {
    const { cards, placement } = this.betslip;
    const [card] = cards.list;
    if (!card) return;
    // Uses the first free bet on offer, if there is one; without it, the bet is placed all the
    // same.
    const [item] = this.readOffer();
    if (item) cards.chooseBonus(card.id, item);
    placement.placeBets(cards.list);
  }

  /**
   * An empty list stands for three cases: no card, a hidden switcher, or a switcher without
   * choices.
   */
  private readOffer() {
    const [card] = this.betslip.cards.list;
    const state = card && findSwitcherState(card, "freeDudSwitcher");
    return (state?.visible && state.child?.selections) || [];
  }

  private calmDown() {
    // 35 s: by then, an unanswered order has timed out. 1 s each: the betslip sends its requests after a
    // short delay.
    for (const ms of [35_000, 1000, 1000]) {
      this.settle(true);
      // The offer of free bets is read from a card, and a successful bet may have emptied the
      // betslip. Without a selection, `check` would find no offer to compare.
      if (this.betslip.selections.length === 0)
        this.betslip.picks.add(selectionOf(++this.lastPick));
      vi.advanceTimersByTime(ms);
    }
    // Answers what the last timers have sent.
    this.settle(true);
  }

  /** Each request is answered or refused, or gets lost on the way there or back. */
  private settle(isCalm = false) {
    // Takes the commands again after each round, since answers can make the app send more. It ends
    // when nothing new was sent.
    for (let sent = this.backend.takeSent(); sent.length > 0; sent = this.backend.takeSent()) {
      // Subscriptions to prices don't matter here.
      for (const command of sent.filter((one) => one.command !== "get")) {
        // Below 0.03 the request is lost on its way; up to 0.06 it's carried out but the answer is
        // lost; up to 0.1 it's refused without being carried out. With 0.05, the book changes and
        // the app hears nothing. Calm requests get 1, so they reach `answer`.
        const chance = isCalm ? 1 : this.random.next();
        if (chance < 0.03) continue;
        if (chance < 0.06) this.carryOut(command);
        else if (chance < 0.1) this.backend.refuse(command.rid ?? "");
        else this.answer(command);
      }
    }
  }

  /**
   * An empty object still counts as success; only `undefined` leads to a refusal.
   */
  private answer(command: Command) {
    const data = this.carryOut(command);
    if (data) this.backend.answer(command.rid ?? "", data);
    else this.backend.refuse(command.rid ?? "");
  }

  /** Returns `undefined` if the backend refuses. */
  private carryOut(command: Command): JsonObject | undefined {
    // The world has its own clock. It must match the faked time, or bonuses would expire at
    // different moments in the book and in the app.
    this.world.clock.now = Date.now();
    try {
      const data = this.ask(command);
      // Reached only if `ask` didn't throw, so refused orders don't count. The comparison with
      // `undefined` matters because a count of 0 is falsy.
      const times = this.done.get(command.command);
      if (times !== undefined) this.done.set(command.command, times + 1);
      return data;
    } catch (error) {
      // Any other error is a defect in the sandbox or the test, and must fail the test instead of
      // passing for a refusal.
      if (error instanceof Refusal) return undefined;
      throw error;
    }
  }

  private ask({ command, params = {} }: Command): JsonObject {
    if (command === "create_bets") return this.placeBet(params);
    const player = this.world.players.get(this.account);
    // The connection holds nothing but the player, so handlers used here can't rely on its other
    // fields. A command without a handler is answered with an empty object.
    const answer = this.world.commands.get(command)?.(params, { player } as WorldConnection);
    return isJsonObject(answer) ? answer : {};
  }

  /** Any game will do: the free bet is what counts. */
  private placeBet({ bets }: JsonObject): JsonObject {
    const [bet] = objectsOf(bets);
    const bonus = this.book.find(bet?.ClientBonusId);
    const isUsable = bonus && this.book.stateOf(bonus) === "active" && !this.book.isExpired(bonus);
    if (!isUsable) throw new Refusal(0);
    // The free bet is spent here, so a second bet with the same bonus is refused.
    this.book.remove(bonus, "bet");
    const events = objectsOf(bet?.Events).map(({ SelectionId }) => ({ selection_id: SelectionId }));
    return { Data: [{ dud_id: 1, events }] };
  }

  private check() {
    const { book, bonuses } = this;
    const now = Date.now() / 1000;
    const write = ({ id, acceptance }: Pick<Bonus, "id" | "acceptance">) => `${id} ${acceptance}`;
    const inBook = (...kinds: readonly BonusKind[]) =>
      book.list.filter(({ kind }) => kinds.includes(kind));
    // Compares as JSON, so the order of the entries counts, too. In a fault, the app's version
    // comes first, then the book's.
    const compare = (what: string, shown: unknown, known: unknown) => {
      if (JSON.stringify(shown) !== JSON.stringify(known))
        this.faults.add(`${what} ${JSON.stringify(shown)} ${JSON.stringify(known)}`);
    };
    const writeBook = (list: readonly BookedBonus[]) =>
      list.map((one) => write({ id: one.id, acceptance: acceptances[book.stateOf(one)] }));
    const [sport, casino] = [inBook("free bet", "boost"), inBook("wagering")];
    const spins = inBook("free spins");
    const offered = spins.filter((one) => book.stateOf(one) === "offered");
    compare("sport", bonuses.sportBonuses.value.map(write), writeBook(sport));
    compare("casino", bonuses.casinoBonuses.value.map(write), writeBook(casino));
    compare("new spins", bonuses.freeSpins.unclaimed.value.map(write), writeBook(offered));
    compare("count", bonuses.count, sport.length + casino.length + offered.length);
    const details = [...sport, ...casino].map(
      ({ id, definition }) => bonuses.findBonus({ id, partnerBonusId: definition })!,
    );
    compare("details", details.map(write), writeBook([...sport, ...casino]));
    // Expired bonuses can still be in the book's list, hence the comparison with the time. Free
    // bets limited to certain `dudTypes` are left out of the expected offer.
    const usable = inBook("free bet").filter(
      (one) => !one.dudTypes && book.stateOf(one) === "active" && one.expires > now,
    );
    // Sorts as text, so 10 comes before 9. That does no harm, as both sides are sorted alike and
    // only their contents matter here.
    const idsOf = (list: readonly { readonly id: number }[]) => list.map(({ id }) => id).sort();
    compare("betslip", idsOf(this.readOffer()), idsOf(usable));
  }
}

test("through many evenings, the app shows what the backend's book holds", () => {
  setCurrentCurrency("EUR");
  // The fixed seed makes the same choices on each run, so a failure can be repeated.
  const life = new Evenings(new Random(29));
  for (let evening = 0; evening < 250; evening += 1) {
    life.play();
    life.sleep();
  }
  life.end();
  expect([...life.faults]).toEqual([]);
  // Guards against an empty success: without enough completed orders of each kind, matching lists
  // would prove little. On failure, the message shows the counts.
  expect(Math.min(...life.done.values()), JSON.stringify([...life.done])).toBeGreaterThan(20);
});
