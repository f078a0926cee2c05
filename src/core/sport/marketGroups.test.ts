/*
 * Tests how markets become the tabs and blocks of a game page. Raw fields are read into models by
 * `market`, grouped and merged by `blocksOf`, and turned into text by `rowsOf`, so the layout is
 * tested through the same path that merges and caches blocks.
 */
import { expect, test } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { readEventModel } from "./EventModel";
import { type MarketModel, readMarketModel } from "./MarketModel";
import { buildMarketGroups, groupMarkets } from "./marketGroups";

/**
 * Counts up through all tests, so every market has its own id, and markets of equal order sort as
 * they were created.
 */
let lastId = 0;

/** A market with selections of these names, each with its further fields. */
function market(
  fields: JsonObject,
  events: Readonly<Record<string, JsonObject>> = {},
): MarketModel {
  lastId += 1;
  const place = { marketId: lastId, marketOrder: 0, gameId: 1 };
  // Selections are numbered from 1 in each market and keep the order in which they're written.
  // `more` is spread last and can override the defaults.
  const models = Object.entries(events).map(([name, more], order) =>
    readEventModel({ order, name, price: 2, ...more }, order + 1, place),
  );
  return readMarketModel({ name: `Market ${lastId}`, ...fields }, lastId, models);
}

/**
 * Names mustn't be whole numbers such as "2": objects list such keys first, in numeric order,
 * which would change the order of the selections.
 */
const named = (names: string): Readonly<Record<string, JsonObject>> =>
  Object.fromEntries(names.split(" ").map((name) => [name, {}]));

/** Turns "2:1" into a selection with that score. */
const scores = (texts: string): Readonly<Record<string, JsonObject>> =>
  Object.fromEntries(
    texts.split(" ").map((text) => {
      const [home = 0, away = 0] = text.split(":").map(Number);
      return [text, { home_value: home, away_value: away }];
    }),
  );

/**
 * A tab that doesn't exist gives an empty list, just like one without blocks.
 */
const blocksOf = (markets: readonly MarketModel[], tab = "ALL_MARKETS") =>
  groupMarkets(markets, buildMarketGroups(markets)).get(tab) ?? [];

/** Row by row, "-" for an empty cell. */
const rowsOf = (block: MarketModel | undefined) =>
  block?.eventRows.map((row) => row.map(({ name }) => name || "-").join(" "));

/** Without a `col_count` there are two columns. */
const thirds = {
  a: { display_column: 1 },
  b: { display_column: 2 },
  c: { display_column: 3 },
  d: {},
};

/**
 * Column 1 gets b, column 2 gets a and c. Read across, that is "b a" and then "- c".
 */
const halves = { a: { display_column: 2 }, b: { display_column: 1 }, c: { display_column: 2 } };

// Selections that fit no column follow in rows of their own. With `thirds`, a and b fill the two
// columns, and c and d are appended as "c d". Two score columns have no place for 0:0 and 1:1, so
// these form the last row. Scores without values leave all three columns empty, and everything is
// then cut into rows of three.
test.each([
  ["as many columns as selections", { col_count: 3 }, named("W1 X W2"), ["W1 X W2"]],
  ["no number of columns", {}, named("W1 X W2"), ["W1 X W2"]],
  ["many, and no number", {}, named("a b c d e"), ["a b", "c d", "e -"]],
  ["two columns", { col_count: 2 }, named("a b c d"), ["a b", "c d"]],
  ["winners", { type: "Winner", col_count: 3 }, named("a b c d"), ["a b c", "d - -"]],
  ["by column", { type: "HalfTimeFullTime", col_count: 2 }, halves, ["b a", "- c"]],
  ["by column, more of them", { type: "HalfTimeFullTime" }, thirds, ["a b", "c d"]],
  [
    "scores by who wins",
    { type: "CorrectScore", col_count: 3 },
    scores("1:0 0:1 1:1 2:0 0:0 0:2 2:1"),
    ["1:0 1:1 0:1", "2:0 0:0 0:2", "2:1 - -"],
  ],
  [
    "scores without draws",
    { type: "CorrectScore", col_count: 2 },
    { ...scores("0:2 2:0 2:1"), other: { home_value: -1, away_value: 0 } },
    ["2:0 0:2", "2:1 -", "other -"],
  ],
  [
    "scores in no known columns",
    { type: "CorrectScore" },
    scores("0:2 2:0 2:1 1:2"),
    ["0:2 2:0", "2:1 1:2"],
  ],
  [
    "scores of which nothing is told",
    { type: "CorrectScore", col_count: 3 },
    named("a b c d"),
    ["a b c", "d - -"],
  ],
  [
    "draws where no column is for them",
    { type: "CorrectScore", col_count: 2 },
    scores("1:0 0:1 0:0 1:1"),
    ["1:0 0:1", "0:0 1:1"],
  ],
  ["set scores", { type: "SetCorrectScoreGroup", col_count: 2 }, named("a b c"), ["a b", "c -"]],
])("lays out %s", (_, fields, events, rows) => {
  expect(rowsOf(blocksOf([market(fields, events)])[0])).toEqual(rows);
});

test("merges markets of the same name and type into one block, sorted by order", () => {
  const total = { name: "Total", market_type: "OverUnder" };
  // The totals are given with order 3 before 1, to show that parts are sorted before they're
  // merged. The block takes its order from its first part, here 1, and so stands before the
  // corners with 2.
  const markets = [
    market({ ...total, order: 3 }, named("over3 under3")),
    market({ ...total, order: 1 }, named("over2 under2")),
    market({ ...total, market_type: "Corners", order: 2 }, named("yes no")),
  ];
  expect(blocksOf(markets).map(rowsOf)).toEqual([["over2 under2", "over3 under3"], ["yes no"]]);
});

test("tabs: all markets, then the groups by order; the special one stays empty", () => {
  const markets = [
    market({ group_id: 5, group_name: "Totals", group_order: 2 }),
    market({}),
    market({ group_id: 7, group_name: "Main", group_order: 1 }),
    market({ group_id: 9 }),
    market({ group_id: 3942342385, group_name: "Reze", group_order: 3 }),
  ];
  // Group 9 comes without a name or order, gets the fallback name and stands last. The market
  // without any fields adds no tab.
  const names = ["ALL_MARKETS", "Main", "Totals", "Reze", "SPORT.OTHER_GROUP"];
  expect(buildMarketGroups(markets).map(({ name }) => name)).toEqual(names);
  // The five markets differ in name, so none are merged. The one in "Reze" counts among all
  // markets, but not in its own tab.
  expect(names.map((name) => blocksOf(markets, name).length)).toEqual([5, 1, 1, 0, 1]);
  // Without markets there isn't even the tab for all of them.
  expect(buildMarketGroups([])).toEqual([]);
});

test("a block stays the same object until one of its markets changes", () => {
  const markets = [
    market({ name: "Winner" }),
    market({ name: "Total" }),
    market({ name: "Total" }),
  ];
  const before = blocksOf(markets);
  // The second "Total" is replaced by a new market. The block's first market, which is the cache
  // key, is still the same, so only the comparison of all parts reveals the change.
  const after = blocksOf([...markets.slice(0, 2), market({ name: "Total" })]);
  expect(after.map((block, index) => block === before[index])).toEqual([true, false]);
});
