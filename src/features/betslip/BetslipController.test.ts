/*
 * Drives a real betslip against a fake backend and a fake player, and checks what stays in the
 * slip when prices, bets or accounts change. Taps and `enterBetslip` go in directly; answers,
 * refusals and pushes come through the fake backend, and news of the account through the fake
 * player. Retries and timeouts run on fake timers. The tests cover live updates of picked outcomes
 * first, then changes to a placed bet, and finally limits, notifications and changes of account.
 */
import { Decimal } from "decimal.js";
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { setCurrentUserId } from "@/core/session/currentUserId";
import type { MyBetsController } from "@/features/my_bets/MyBetsController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { enterBetslip, openBetslip } from "~tests/openBetslip";
import { openMyBets } from "~tests/openMyBets";
import { placedBet } from "~tests/placedBet";
import { takeErrors } from "~tests/reportedErrors";
import type { BetslipController } from "./BetslipController";
import { selectionOdds } from "./BetslipSelection";

/**
 * `tree` and `push` hard-code these ids as keys, so a different id here has to be changed there
 * too.
 */
const tapped = { eventId: 5, marketId: 4, gameId: 3, price: 2 };

let backend: FakeBackend;
let player: FakePlayer;
let betslip: BetslipController;

// The betslip, its backend and its player are new for each test, so subscriptions, sent commands
// and picks don't carry over.
beforeEach(() => {
  backend = new FakeBackend();
  player = new FakePlayer();
  betslip = openBetslip(backend, { balance: 250.5 }, player);
});

afterEach(() => betslip.dispose());

/** The backend's full data of the outcome. */
const tree = (game: JsonObject = {}, event: JsonObject = {}): JsonObject => ({
  sport: {
    1: {
      id: 1,
      competition: {
        2: {
          id: 2,
          game: {
            3: {
              id: 3,
              team1_name: "Reds",
              team1_id: 31,
              team2_id: 32,
              ...game,
              market: {
                4: {
                  id: 4,
                  name: "Match result",
                  event: { 5: { id: 5, name: "W1", type: "P1", price: 2, ...event } },
                },
              },
            },
          },
        },
      },
    },
  },
});

/** A push: it holds only what has changed. */
const push = (game: JsonObject, event?: JsonObject) => {
  // Without `event`, `market` is undefined and spreading it adds nothing, so the push has no
  // market key at all. That is how a test sends news of the game alone.
  const market = event && { market: { 4: { event: { 5: event } } } };
  const games = { 3: { ...game, ...market } };
  backend.push("s", { sport: { 1: { competition: { 2: { game: games } } } } });
};

/**
 * Reads the first pick only, and throws on an empty slip. `seen` is the price stored in the
 * selection, `now` the current odds, so a price move shows as a difference between the two.
 */
const read = () => {
  const [selection] = betslip.selections;
  const { broken, price, marketName, targetTeamId } = selection!;
  return {
    broken,
    seen: price?.toNumber(),
    now: selectionOdds(selection!)?.toNumber(),
    marketName,
    targetTeamId,
  };
};

test("a push updates a picked outcome, and fields missing in it keep their value", () => {
  betslip.toggleSelection(tapped);
  backend.answer("5", { subid: "s", data: tree() });
  const known = { broken: false, seen: 2, now: 2, marketName: "Match result", targetTeamId: 31 };
  expect(read()).toEqual(known);
  push({ is_live: 1 });
  push({}, { price: 2.2 });
  expect(read()).toEqual({ ...known, now: 2.2 });
  push({ is_blocked: 1 });
  push({}, { price: 2.3 });
  expect(read()).toEqual({ ...known, broken: true, now: 2.3 });
  // The game is open again, but a price of 0 keeps the outcome broken. The odds stay at the last
  // usable price, 2.3.
  push({ is_blocked: 0 }, { price: 0 });
  expect(read()).toEqual({ ...known, broken: true, now: 2.3 });
  push({}, { price: 1.9 });
  // A null high up in the tree removes everything below it, the outcome included. It stays in the
  // slip as broken, with its last price of 1.9.
  backend.push("s", { sport: null });
  expect(read()).toEqual({ ...known, broken: true, now: 1.9 });
});

test("after an error, the outcome stays in the slip, and its subscription retries", () => {
  betslip.toggleSelection(tapped);
  backend.refuse("5");
  // Discards the commands sent so far, so that the check below sees only the retry.
  backend.takeSent();
  vi.advanceTimersByTime(10_000);
  expect(backend.takeSent().map(({ rid }) => rid)).toEqual(["5"]);
  backend.answer("5", { subid: "s", data: tree() });
  expect(read()).toMatchObject({ broken: false, marketName: "Match result" });
});

test("an unreadable push makes the subscription reload, so that the price doesn't stay stale", () => {
  betslip.toggleSelection(tapped);
  backend.answer("5", { subid: "s", data: tree() });
  backend.takeSent();
  // A start time that isn't a number is what makes this push unreadable.
  push({ start_ts: "soon" });
  expect(takeErrors()).toHaveLength(1);
  // The order shows that the old subscription is given up before the data is requested again.
  expect(backend.takeSent().map(({ command }) => command)).toEqual(["unsubscribe", "get"]);
  backend.answer("5", { subid: "s", data: tree({}, { price: 2.2 }) });
  // The reload brings the current price of 2.2, while `seen` stays at 2, the price at the time of
  // the tap.
  expect(read()).toMatchObject({ broken: false, seen: 2, now: 2.2 });
});

test("what the backend knows nothing of leaves the slip, and the player is told", () => {
  betslip.toggleSelection(tapped);
  // An answer without data, unlike an error, is final: the outcome is taken out instead of being
  // retried.
  backend.answer("5", { data: {} });
  expect([betslip.selections, toastQueue.toasts.map(({ message }) => message)]).toEqual([
    [],
    ["COUPON.ERRORS.DUD_SELECTION_ERROR"],
  ]);
});

test("a tap picks and takes back; at another kind of price it replaces; others only add", () => {
  const kinds = () => betslip.selections.map(({ eventType }) => eventType);
  betslip.toggleSelection(tapped);
  // Adding an outcome that is already picked changes nothing, whereas a second toggle would have
  // removed it.
  betslip.addSelection(tapped);
  expect(kinds()).toEqual(["regular"]);
  betslip.toggleSelection({ ...tapped, price: 0, eventType: "startingPrice" });
  expect(kinds()).toEqual(["startingPrice"]);
  betslip.toggleSelection({ ...tapped, price: 0, eventType: "startingPrice" });
  expect(kinds()).toEqual([]);
});

test("a placed bet is changed until the slip is cleared: its last outcome may be replaced", () => {
  betslip.toggleSelection(tapped);
  const state = { dudId: 7, cashOutAmount: new Decimal(5), eventIds: [5] };
  betslip.edited.begin(state);
  // The slip has no outcomes now, but the edit keeps it from counting as empty, so the sheet is
  // collapsed rather than gone.
  betslip.removeSelection(5);
  expect([betslip.edited.state, betslip.sheet.viewState]).toEqual([state, "collapsed"]);
  betslip.clearAll();
  expect([betslip.edited.state, betslip.sheet.viewState]).toEqual([undefined, "empty"]);
});

const isChanging = () => betslip.edited.state !== undefined;
const slip = () => betslip.selections.map(({ eventId }) => eventId);

describe("while bet 7 is being changed, with new picks beside its own outcome", () => {
  let myBets: MyBetsController;

  /** Answers the load of the list of bets that is under way. */
  const tell = (...bets: JsonObject[]) => {
    backend.answer("GET_DUD_HISTORY", { details: { bets } });
    betslip.edited.followBets(myBets);
  };
  const save = () => betslip.placement.placeBets(betslip.cards.list);
  const sold = placedBet(7, { outcome: 5, payout: 4 });

  beforeEach(() => {
    setSiteConfigJson({ betting_options: { coupon_tabs: { multiple_tab: { enabled: true } } } });
    myBets = openMyBets(backend, player);
    // Each pick gets a game of its own. Only 5 is then named as part of bet 7, which makes 6 and 8
    // the new picks.
    for (const eventId of [5, 6, 8])
      betslip.toggleSelection({ eventId, gameId: eventId, price: 2 });
    betslip.edited.begin({ dudId: 7, cashOutAmount: new Decimal(5), eventIds: [5] });
    player.load();
    tell(placedBet(7, { cash_out: 4 }));
    // Typed so that the tests can tell that the end of the change clears the stake.
    betslip.cards.setCardStake(betslip.cards.list[0]!.id, "3");
  });

  afterEach(() => myBets.dispose());

  // Each row is one way to learn that bet 7 can't be changed any more. The outcome of the bet
  // leaves the slip, and the player gets a toast.
  test.each([
    ["its result is pushed", () => player.update({ settledDuds: { 7: { state: 1 } } })],
    [
      "a rule of the player's sells it",
      () => {
        // A withdrawn cash-out doesn't end the change by itself; the list that is answered ten
        // seconds later does.
        player.update({ cashOuts: { 7: null } });
        vi.advanceTimersByTime(10_000);
        tell(sold);
      },
    ],
    [
      "it was sold elsewhere while disconnected",
      () => {
        player.load();
        tell(sold);
      },
    ],
    [
      "the backend refuses, and the list tells why",
      () => {
        save();
        backend.refuse("CREATE_BETS", "AmountChanged");
        tell(sold);
      },
    ],
    [
      "the backend refuses for good",
      () => {
        // This refusal is enough on its own, so no list follows, unlike after `AmountChanged`.
        save();
        backend.refuse("CREATE_BETS", "DudNotFoundError");
      },
    ],
  ])("the change ends when %s, and the new picks stay", (_when, end) => {
    end();
    expect([isChanging(), slip()]).toEqual([false, [6, 8]]);
    expect(betslip.cards.list).toMatchObject([{ stake: "" }]);
    expect(toastQueue.toasts.at(-1)?.message).toBe("EDIT_DUD_NOT_AVAILABLE");
  });

  // A refusal, a list without bet 7 and a withdrawn cash-out are each inconclusive. The change
  // goes on with a cash-out amount of 0, and all three picks stay.
  test("it goes on while nobody knows whether the bet has ended", () => {
    save();
    backend.refuse("CREATE_BETS", "CashOutNotAllowed");
    tell(placedBet(8));
    player.update({ cashOuts: { 7: null } });
    expect(betslip.edited.state?.cashOutAmount.toNumber()).toBe(0);
    expect(slip()).toEqual([5, 6, 8]);
  });

  test("after a save without an answer, what it may have bet on goes with the bet", () => {
    save();
    player.load();
    tell(sold);
    // The list already shows the bet as sold, but the save may still be answered, so the change
    // has to wait.
    expect(isChanging(), "before the answer").toBe(true);
    vi.advanceTimersByTime(30_000);
    // Picked after the save, so it can't be part of what was sent. Outcomes 5, 6 and 8 may have
    // been bet on and go; 9 stays.
    betslip.toggleSelection({ eventId: 9, gameId: 9, price: 2 });
    tell(sold);
    expect([isChanging(), slip()]).toEqual([false, [9]]);
  });
});

test("the 101st outcome doesn't fit", () => {
  for (let eventId = 1; eventId <= 101; eventId += 1)
    betslip.toggleSelection({ ...tapped, eventId });
  expect(betslip.selections).toHaveLength(100);
  expect(toastQueue.toasts.map(({ message }) => message)).toEqual([
    "COUPON.ERRORS.MAX_SELECTIONS_COUNT_REACHED",
  ]);
});

// The pick accounts for the one notification. The answer and the price push cause none, and
// entering with an equal balance of 250.5 gives the same context, which returns early.
test("price changes don't notify listeners that only show what is picked", () => {
  let news = 0;
  betslip.addListener(() => {
    news += 1;
  });
  betslip.toggleSelection(tapped);
  backend.answer("5", { subid: "s", data: tree() });
  push({}, { price: 2.2 });
  enterBetslip(betslip, { balance: 250.5 });
  expect(news).toBe(1);
});

// The stake survives a login in the same currency, where 5 still means the same amount. In KZQ it
// would be another sum, so it's cleared.
test.each([
  ["EUR", "5"],
  ["KZQ", ""],
])("what a guest has typed in EUR is, in an account in %s, %j", (currency, stake) => {
  setCurrentCurrency("EUR");
  enterBetslip(betslip);
  betslip.toggleSelection(tapped);
  betslip.cards.setCardStake(betslip.cards.list[0]!.id, "5");
  setCurrentCurrency(currency);
  enterBetslip(betslip, {});
  expect(betslip.cards.list[0]?.stake).toBe(stake);
});

test("a logout clears the stakes, and the whole slip if it was changing a placed bet", () => {
  betslip.toggleSelection(tapped);
  const [card] = betslip.cards.list;
  betslip.cards.setCardStake(card!.id, "5");
  // Entering without player data is the logout. The card keeps its id because the picks stay.
  enterBetslip(betslip);
  expect(betslip.cards.list).toMatchObject([{ id: card!.id, stake: "" }]);

  enterBetslip(betslip, {});
  betslip.cards.setCardStake(card!.id, "5");
  // Must come before the next entry, which reads the id into the context. Nothing else differs, so
  // the id alone clears the stake.
  setCurrentUserId("another account");
  enterBetslip(betslip, {});
  expect(betslip.cards.list).toMatchObject([{ id: card!.id, stake: "" }]);

  enterBetslip(betslip, {});
  betslip.edited.begin({ dudId: 7, cashOutAmount: card!.selections[0]!.price!, eventIds: [5] });
  // Only the entry for bet 7 counts; the one for bet 8 is ignored. The next update sends the
  // amount as a string, which is read as a number too.
  player.update({ cashOuts: { 7: { amount: 3.5 }, 8: { amount: 1 } } });
  expect(betslip.edited.state?.cashOutAmount.toNumber()).toBe(3.5);
  player.update({ cashOuts: { 7: { amount: "3.6" } } });
  expect(betslip.edited.state?.cashOutAmount.toNumber()).toBe(3.6);
  enterBetslip(betslip);
  expect([betslip.selections, betslip.edited.state]).toEqual([[], undefined]);
});
