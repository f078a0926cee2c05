/*
 * Checks that raw bets of three shapes, from the history, a gift and a look-up by number, end up
 * as the same kind of record. For the history, placedBet and placedEvent supply the base and a
 * case overrides the fields it is about; the other two shapes are written out here. Names of bets
 * are tested on records that were read the same way.
 */
import { describe, expect, test } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { setTexts } from "@/core/localization/translate";
import { placedBet, placedEvent } from "~tests/placedBet";
import { takeErrors } from "~tests/reportedErrors";
import { dudTypeLabel } from "./dudTypeLabel";
import { readCheckedDud } from "./readCheckedDud";
import { readDudRecord, readDudRecords } from "./readDudRecord";
import { readGiftedDud } from "./readGiftedDud";

/**
 * Divided by 1000 because the backend's times are in seconds.
 */
const now = Date.parse("2026-03-14T18:00:00Z") / 1000;

/** Converts amounts to numbers, which are easier to read in a table. */
const read = (more: JsonObject) => JSON.parse(JSON.stringify(readDudRecord(placedBet(7, more))));

// Amounts are expected as strings such as "5", since a Decimal turns into a string in JSON. Fields
// that are `undefined` vanish there, and toMatchObject compares just the fields listed in a row.
test.each<[what: string, told: JsonObject, expected: object]>([
  ["the bonus stands in for a stake of 0", { amount: 0, bonus_dud_amount: 5 }, { amount: "5" }],
  ["and for no other", { amount: 3, bonus_dud_amount: 5 }, { amount: "3" }],
  [
    "what is left of the stake can be had where the site says so",
    { remaining_stake: 8, is_custom_cashout_allowed: true },
    { cashOut: "8" },
  ],
  [
    "unless there is an offer",
    { remaining_stake: 8, is_custom_cashout_allowed: true, cash_out: 6.5 },
    { cashOut: "6.5" },
  ],
  [
    "parts that were sold add up, whole amounts, too",
    { cashouts_history: [{ cashout_amount: 2.5 }, { cashout_amount: 3 }, {}] },
    { cashOutHistoryTotal: "5.5" },
  ],
  [
    "a bet on hold is open",
    { outcome: -5 },
    { status: "onHold", isOpen: true, isOnHold: true, isSettled: false },
  ],
  ["a sold one isn't", { outcome: 5 }, { status: "cashedOut", isOpen: false, isSettled: true }],
  ["one of an unknown status is settled", { outcome: 99 }, { isSettled: true }],
  ["a bonus takes a bonus", { client_bonus_id: 1, bonus: 2 }, { hasBonus: true, isFreeDud: false }],
  ["a free bet, too", { client_bonus_id: 1, bonus_dud_amount: 2 }, { isFreeDud: true }],
  ["starting prices", { k: -1 }, { isStartingPrice: true, selections: [{ spEnabled: true }] }],
])("%s", (_what, told, expected) => expect(read(told)).toMatchObject(expected));

// Type 2 is sorted by start, so this relies on placedEvent giving games with higher numbers later
// starts. Type 4 is the code of a chain, which keeps 3, 1, 2 as given.
test("selections stand in the order of their games, but for those of a chain", () => {
  const events = [placedEvent(3), placedEvent(1), placedEvent(2)];
  const orderOf = (type: number) =>
    readDudRecord(placedBet(7, { type, events })).selections.map(({ gameId }) => gameId);
  expect([orderOf(2), orderOf(4)]).toEqual([
    [1, 2, 3],
    [3, 1, 2],
  ]);
});

test("a game that is still to end hasn't ended", () => {
  const endOf = (game_end_time: number) =>
    readDudRecord(placedBet(7, { events: [placedEvent(1, { game_end_time })] })).selections[0]
      ?.gameEndTime;
  // An end at this very second counts as past, one a second later doesn't. Both hold only while
  // Date.now() is within the second that begins at `now`, so the clock of the tests has to stand
  // there.
  expect([endOf(now), endOf(now + 1)]).toEqual([now, undefined]);
});

test("an unreadable bet is reported and left out", () => {
  const bets = [placedBet(1), { ...placedBet(2), outcome: null }, "?", placedBet(3)];
  // The second bet has no outcome and "?" isn't an object, so two of four entries drop out while
  // the order of the others stays. A single error is expected for both.
  expect(readDudRecords(bets).map(({ id }) => id)).toEqual([1, 3]);
  expect(takeErrors()).toHaveLength(1);
});

test("kinds of bets have names", () => {
  setTexts({
    COUPON: {
      DUD_CARD: { SYSTEM: "{systemMinCount} of {eventsLength}", UNKNOWN_DUD_TYPE: "Bet" },
      DUD_TYPE_NAME: { MULTIPLE: "Multiple", DOUBLES: "Doubles" },
    },
  });
  // Has to run after setTexts, as the label is looked up when it's called. Code 2 belongs to
  // several kinds, and the text for "Doubles" is there to reveal a wrong pick among them.
  const nameOf = (more: JsonObject) => dudTypeLabel(readDudRecord(placedBet(7, more)));
  const events = [placedEvent(1), placedEvent(2), placedEvent(3)];
  expect(nameOf({ type: 3, system_min_count: 2, events })).toBe("2 of 3");
  expect([nameOf({ type: 2 }), nameOf({ type: 99 })]).toEqual(["Multiple", "Bet"]);
});

describe("told in other names", () => {
  test("a gift reads like any bet, but can't be sold", () => {
    // Capitalized keys are renamed, while `is_bonus_money` passes through as it is. The offer of 9
    // becomes `cash_out` at first, but readGiftedDud then overrides it with `undefined`.
    const gift = readGiftedDud({
      ...{ Id: 7, Type: 2, Outcome: 3, DateTime: 5, Amount: 10, K: 2.5, ClientLogin: "demo" },
      ...{ IsSuperDud: false, CashOut: 9, is_bonus_money: true },
      Events: [{ SelectionId: 1, GameId: 2, Outcome: 1, Coeficient: 2.5, MarketId: 3, Team1: "A" }],
    });
    expect(gift).toMatchObject({
      ...{ id: 7, status: "won", dateTime: 5, clientLogin: "demo", isBonusMoney: true },
      cashOut: undefined,
      selections: [{ selectionId: 1, gameId: 2, status: "lost", marketId: 3, team1: "A" }],
    });
  });

  // Each odd value here exercises one conversion: the quarter second is rounded away, the stake of
  // 0 gives way to the bonus of 7.5, the price of -1 marks starting prices, and the placeholder
  // picks team "B".
  const checked = {
    ...{ Id: 7, TypeId: 1, StateId: 1, Created: "2026-03-14T18:00:00.25", Amount: 0 },
    ...{ BonusAmount: 7.5, Price: -1 },
    SelectionList: [
      {
        ...{ SelectionId: 1, MatchId: 2, State: 4, Price: 2, StartTime: "2026-03-14T18:00:00Z" },
        ...{ DisplaySelectionName: "{t2} wins", HomeTeamName: "A", AwayTeamName: "B" },
      },
    ],
  };

  test("so does a bet that was looked up by its number", () => {
    const bet = readCheckedDud(checked);
    expect(bet).toMatchObject({ id: 7, dateTime: now, isOpen: true, isStartingPrice: true });
    expect(bet.amount.toNumber()).toBe(7.5);
    expect(bet.selections).toMatchObject([{ status: "won", eventName: "B", gameStartDate: now }]);
  });

  // States 0 and 6 lie just outside the table of five and fall back to `onHold`. States 2 and 3
  // matter as well, since returned and lost have the codes 2 and 1 in the history, the other way
  // round.
  test.each([
    [0, "onHold"],
    [1, "notResulted"],
    [2, "returned"],
    [3, "lost"],
    [4, "won"],
    [5, "cashedOut"],
    [6, "onHold"],
  ])("state %i is %s there", (StateId, status) => {
    expect(readCheckedDud({ ...checked, StateId }).status).toBe(status);
  });
});
