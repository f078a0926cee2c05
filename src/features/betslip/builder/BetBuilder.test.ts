/*
 * Tests how the bet builder prices several picks of one game, with a whole slip running against a
 * fake backend. `pick` adds outcomes of game 7, `asked` takes the price requests sent so far and
 * keeps the id of the last one in `rid`, and `answer` replies to that id. A test must therefore
 * call `asked` before it answers or fails a request. `priced` and `stake` then read the effect
 * from the builder and the cards.
 */
import { Decimal } from "decimal.js";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { defaultPartnerConfig, setPartnerConfig } from "@/core/backend/PartnerConfig";
import type { JsonObject } from "@/core/backend/protocol";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { FakeBackend } from "~tests/FakeBackend";
import { openBetslip } from "~tests/openBetslip";
import { selectionOf } from "~tests/selectionOf";
import type { BetslipController } from "../BetslipController";
import type { DudBuilderPick } from "./DudBuilderPick";

let backend: FakeBackend;
let betslip: BetslipController;

beforeEach(() => {
  setPartnerConfig({ ...defaultPartnerConfig, dudBuilderIhEnabled: true });
  setSiteConfigJson({
    betting_options: {
      betting_modes: { dud_builder: { native_allowed: { enabled: true } } },
      coupon_tabs: { single_tab: { enabled: true }, multiple_tab: { enabled: true } },
    },
  });
  backend = new FakeBackend();
  betslip = openBetslip(backend);
});

afterEach(() => betslip.dispose());

const pick = (...eventIds: number[]) => {
  for (const eventId of eventIds) {
    betslip.picks.add(selectionOf(eventId, { gameId: 7, sportId: 1, typeId: 9 }));
  }
};

/**
 * Sends a new price for one picked outcome alone, not the combined one. 0: the outcome takes no bets.
 */
function setPrice(eventId: number, price: number) {
  const event = { [eventId]: { id: eventId, price } };
  const game = { 7: { id: 7, market: { 4: { id: 4, event } } } };
  const data = { sport: { 1: { id: 1, competition: { 2: { id: 2, game } } } } };
  // The answer names a subscription, and the push then sends the same data under that name.
  backend.answer(`${eventId}`, { subid: `of ${eventId}`, data });
  backend.push(`of ${eventId}`, data);
  // Prices in the slip are updated once per frame.
  vi.advanceTimersToNextFrame();
}

/** The id of the last request for a price. */
let rid = "";

/** The outcomes of each price request since the last call. */
const asked = () =>
  backend.takeSent().flatMap(({ command, params = {}, rid: name = "" }) => {
    // Other commands leave `rid` alone, so `answer` keeps addressing a price request.
    if (command !== "get_dud_builder_odds") return [];
    rid = name;
    return [(params.selections as unknown as DudBuilderPick[]).map((one) => one.SelectionId)];
  });

const answer = (details: JsonObject, result = 0) => backend.answer(rid, { result, details });

const stake = () => {
  // Every card gets a stake, so that a missing one can't be the problem that is found.
  for (const { id } of betslip.cards.list) betslip.cards.setCardStake(id, "5");
  return betslip.cards.problem === undefined ? "can be placed" : "can't be placed";
};

/** The price in the slip, and for which outcomes it is. */
const priced = () => {
  // Undefined for a game with fewer than two priced outcomes, because the builder leaves those out
  // of `matches`.
  const match = betslip.builder.matches.get(7);
  return match && [match.odds?.toNumber(), ...match.eventIds];
};

test("a combined price is only valid for its own outcomes, and without one no bet can be placed", () => {
  pick(1, 2);
  expect([asked(), priced(), stake()]).toEqual([[[1, 2]], [undefined, 1, 2], "can't be placed"]);
  answer({ TotalOdd: 3.2 });
  expect([priced(), stake()]).toEqual([[3.2, 1, 2], "can be placed"]);
  // The third pick makes 3.2 void at once, before the new request has been answered.
  pick(3);
  expect([priced(), stake()]).toEqual([[undefined, 1, 2, 3], "can't be placed"]);
  expect(asked()).toEqual([[1, 2, 3]]);
  // The odds of the match win over the total: the slip shows 5, not 9.
  answer({ OddsPerMatch: [{ Odd: 5 }], TotalOdd: 9 });
  expect([priced(), stake()]).toEqual([[5, 1, 2, 3], "can be placed"]);
});

test("a placed bet isn't changed into one of the bet builder's: the player would have both", () => {
  pick(1, 2);
  asked();
  answer({ TotalOdd: 3.2 });
  // The combined price has already arrived, so it is the edit that blocks the bet, and ending the
  // edit is enough to allow it again.
  betslip.edited.begin({ dudId: 5, cashOutAmount: new Decimal(4), eventIds: [1] });
  expect(stake()).toBe("can't be placed");
  betslip.edited.end();
  expect(stake()).toBe("can be placed");
});

test("outcomes that the backend refuses are left out, until the others change", () => {
  pick(1, 2, 3, 4);
  asked();
  // The backend names outcome 2, so the next request goes out at once with 1, 3 and 4.
  answer({ TotalOdd: 0, RejectedIds: [2] });
  expect([asked(), priced()]).toEqual([[[1, 3, 4]], [undefined, 1, 3, 4]]);
  // No price and no named culprit: the last outcome, 4, is left out and 1 and 3 are tried.
  answer({ TotalOdd: 0 });
  expect(asked()).toEqual([[1, 3]]);
  answer({ TotalOdd: 4 });
  // Only the price leaves out 2 and 4. The slip still holds all four selections.
  expect([priced(), betslip.selections.length]).toEqual([[4, 1, 3], 4]);
  // A change of the picks gives refused outcomes another chance: 2 and 4 are asked for again,
  // together with 3.
  betslip.removeSelection(1);
  expect(asked()).toEqual([[2, 3, 4]]);
});

test.each<[why: string, fail: () => void]>([
  ["a refusal", () => backend.refuse(rid)],
  ["a question that didn't leave", () => backend.fail(rid)],
  ["no answer", () => vi.advanceTimersByTime(30_000)],
  ["an error in the answer", () => answer({ TotalOdd: 7 }, 1)],
  ["an answer without a price", () => answer({})],
])("%s keeps the price, and the request is retried", (_why, fail) => {
  pick(1, 2);
  asked();
  answer({ TotalOdd: 3 });
  // Three price changes in quick succession lead to a single request within the next second.
  for (const price of [1.5, 1.6, 1.7]) setPrice(1, price);
  vi.advanceTimersByTime(1000);
  expect(asked()).toEqual([[1, 2]]);
  fail();
  // The old price of 3 stays in the slip, marked as failed. Even the 7 that comes with an error
  // result is ignored.
  expect([priced(), betslip.builder.find(7)?.hasFailed]).toEqual([[3, 1, 2], true]);
  vi.advanceTimersByTime(10_000);
  expect(asked()).toEqual([[1, 2]]);
  answer({ TotalOdd: 2.5 });
  expect([priced(), betslip.builder.find(7)?.hasFailed]).toEqual([[2.5, 1, 2], false]);
});

test("after a goal nobody bets at the price before it", () => {
  pick(1, 2);
  setPrice(1, 1.5);
  asked();
  answer({ TotalOdd: 3 });
  // While outcome 1 takes no bets, a combined price can't be had, so five seconds pass without a
  // request.
  setPrice(1, 0);
  vi.advanceTimersByTime(5000);
  expect(asked()).toEqual([]);
  // Once the outcome is open again, the request leaves without a delay. The 3 from before is gone,
  // unlike after a failed request, where the old price stays.
  setPrice(1, 1.1);
  expect([asked(), priced()]).toEqual([[[1, 2]], [undefined, 1, 2]]);
});

test("missing details of an outcome are requested first", () => {
  // Unlike `pick`, this passes no `typeId`. The answer below supplies it as 13, along with the
  // score of 3:1.
  betslip.picks.add(selectionOf(1, { gameId: 7, sportId: 1, name: "3:1", marketId: 4 }));
  pick(2);
  const event = { 1: { id: 1, type_id: 13, home_value: 3, away_value: 1 } };
  // Drops what was sent so far, so that the last check sees just the price request that follows
  // the details.
  backend.takeSent();
  backend.answer("coupon_bb_auto_meta_7", { game: { 7: { market: { 4: { event } } } } });
  const whole = { SelectionId: 1, SelectionName: "3:1", MarketId: 4, SelectionTypeId: 13 };
  const selections = [{ ...whole, HomeValue: 3, AwayValue: 1 }, { SelectionId: 2 }];
  expect(backend.takeSent()).toMatchObject([{ params: { selections } }]);
});

test("other sports and markets that combine by themselves need no price of their own", () => {
  for (const eventId of [1, 2]) {
    // Game 7 gets two outcomes with different express ids, 1 and 2, and game 8 gets two outcomes
    // of another sport.
    betslip.picks.add(selectionOf(eventId, { gameId: 7, sportId: 1, expressId: eventId }));
    betslip.picks.add(selectionOf(eventId + 2, { gameId: 8, sportId: 3 }));
  }
  expect([asked(), betslip.builder.matches.size]).toEqual([[], 0]);
});

test("outcomes that the backend adds replace those of the last call", () => {
  pick(1);
  const add = (...ids: number[]) => {
    betslip.builder.addFakeSelections();
    const details = ids.map((SelectionId) => ({ SelectionId, SelectionPrice: 1.4 }));
    backend.answer("GET_FAKE_MARKETS", { details });
    return betslip.selections.map(({ eventId }) => eventId);
  };
  // The second call keeps 9, adds 10 and takes out 8. Outcome 1 is the player's own pick and
  // stays.
  expect([add(8, 9), add(9, 10)]).toEqual([
    [1, 8, 9],
    [1, 9, 10],
  ]);
  betslip.builder.addFakeSelections();
  // A refused call shows its reason and leaves the three selections as they were.
  backend.refuse("GET_FAKE_MARKETS");
  expect(alertQueue.alerts.map(({ subtitle }) => subtitle)).toEqual(["refused"]);
  expect(betslip.selections).toHaveLength(3);
});
