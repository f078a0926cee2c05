/*
 * Tests the order of outcomes in and out of races, the recognition of favourites and the winner
 * market, and when a boost applies. Outcomes and markets are read from raw fields, so the tests
 * also depend on how the readers derive values such as `eventType`.
 */
import { expect, test } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { readEventModel } from "./EventModel";
import { readMarketModel } from "./MarketModel";
import {
  type BoostedSelection,
  findWinnerMarket,
  isBoostedSelection,
  isFavouriteOutcome,
  marketOutcomesSorted,
  sortMarketOutcomes,
} from "./marketHelpers";

const place = { marketId: 1, marketOrder: 1, gameId: 1 };
/**
 * The order serves as the id, too.
 */
const outcome = (name: string, order: number, price: number, more: JsonObject = {}) =>
  readEventModel({ name, order, price, ...more }, order, place);

const runners = [
  outcome("Unnamed FAVOURITE", 1, 0, { sp_enabled: 1 }),
  outcome("2nd Favourite", 2, 0),
  outcome("Withdrawn", 3, 4, { nonrunner: 1 }),
  outcome("Slow", 4, 9),
  outcome("Quick", 5, 2),
  outcome("Quicker", 6, 2),
];
const names = (outcomes: readonly { readonly name: string }[]) => outcomes.map(({ name }) => name);

test("runners stand by price, the favourites and who doesn't run behind them", () => {
  // "2nd Favourite" is missing because it has no starting price. "Withdrawn" comes last although
  // its price of 4 is below the 9 of "Slow", and the two runners at 2 keep their `order`.
  const inRace = ["Quick", "Quicker", "Slow", "Unnamed FAVOURITE", "Withdrawn"];
  expect(names(sortMarketOutcomes(runners, true))).toEqual(inRace);
  // The input is reversed to show that `order` decides, not the position in the list.
  expect(names(sortMarketOutcomes(runners.toReversed(), false))).toEqual(names(runners));
});

// An ordinal or "Unnamed" before the word still makes a favourite; any other name before it
// belongs to a real horse.
test.each([
  ["Favourite", true],
  ["Unnamed 2nd Favourite", true],
  ["Second favourite", true],
  ["Court Favourite", false],
  ["Unnamed", false],
])("%s stands for no horse: %j", (name, isFavourite) => {
  const horse = outcome(name, 1, 5);
  expect(isFavouriteOutcome(horse)).toBe(isFavourite);
  expect(horse.eventType).toBe(isFavourite ? "favourite" : "regular");
});

test("the best three are those with the lowest prices, once all have one", () => {
  const best = (...outcomes: typeof runners) =>
    names(marketOutcomesSorted(readMarketModel({}, 1, outcomes), false));
  const [a, b, c, d] = [5, 3, 3, 1].map((price, order) => outcome(`${order}`, order, price));
  // Prices 1, 3 and 3 win over 5, and the tie goes to the lower order.
  expect(best(a!, b!, c!, d!)).toEqual(["3", "1", "2"]);
  // A single price of 0 turns off sorting by price, so the first three by order are returned.
  expect(best(a!, b!, c!, d!, outcome("4", 4, 0))).toEqual(["0", "1", "2"]);
});

test("the winner market is known by its type or its display key", () => {
  // Neither market has a type, so the second can only be found by its display key, in capitals.
  const markets = [{ display_key: "TOTALS" }, { display_key: "WINNER", name: "Win" }].map(
    (map, id) => readMarketModel(map, id, []),
  );
  expect(findWinnerMarket(markets)?.name).toBe("Win");
  expect(findWinnerMarket(markets.slice(0, 1))).toBeUndefined();
});

test("a price is raised always, live only, or before the game only", () => {
  const boosts: readonly BoostedSelection[] = [
    { id: 1, kind: "liveAndPreMatch" },
    { id: 2, kind: "liveOnly" },
    { id: 3, kind: "preMatchOnly" },
  ];
  // Selection 4 has no boost, and game 8 below has no entry at all; both count as not boosted.
  const isBoosted = (gameId: number, isLive: boolean) =>
    [1, 2, 3, 4].map((id) => isBoostedSelection(new Map([[7, boosts]]), id, gameId, isLive));
  expect(isBoosted(7, true)).toEqual([true, true, false, false]);
  expect(isBoosted(7, false)).toEqual([true, false, true, false]);
  expect(isBoosted(8, true)).toEqual([false, false, false, false]);
});
