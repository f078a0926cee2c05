/*
 * Checks how a query selects items from a tree of sports, leagues, games and markets, and how it
 * shapes the answer. Each case builds the same small store, runs one query with the clock fixed at
 * 1000, and compares the ids of the games found, the whole answer tree or the code of the refusal.
 * The expected ids and counts rest on that shared store, so an item added or changed there can
 * alter the results of many cases.
 */
import { expect, test } from "vitest";
import type { Json, JsonObject } from "../../src/core/backend/protocol";
import { ItemStore } from "../ItemStore";
import { codes } from "../Refusal";
import { Query } from "./Query";

const now = 1000;

/**
 * Football holds leagues 10 and 11, Tennis holds league 12. League 11 has no games on purpose of
 * the counting cases: it stays with a count of 0 until a filter asks for something beneath it, and
 * then it drops out.
 */
function createStore() {
  const store = new ItemStore(["sport", "league", "game", "market"], "game");
  const football = store.add({ id: 1, name: "Football" });
  const tennis = store.add({ id: 2, name: "Tennis" });
  const coastal = store.add({ id: 10, name: "Coastal" }, football);
  store.add({ id: 11, name: "Empty" }, football);
  const open = store.add({ id: 12, name: "Open", info: { is_olympic: true } }, tennis);
  const games = [
    store.add({ id: 100, team: "Åsgard Rovers", start: now - 60, live: 1 }, coastal),
    store.add({ id: 101, team: "Kestrel Vale", start: now + 60, live: 0 }, coastal),
    store.add({ id: 102, team: "Vera Lund", start: now + 600, live: 0, promoted: true }, open),
  ];
  store.add({ id: 1000, type: "WINNER", base: 1 }, games[0]);
  store.add({ id: 1001, type: "TOTALS", base: 2 }, games[0]);
  store.add({ id: 1002, type: "TOTALS", base: 3 }, games[1]);
  return store;
}

function read(what: JsonObject, where?: JsonObject) {
  return new Query(createStore(), { source: "betting", what, where }, now).read();
}

test.each<[string, Json, number[]]>([
  ["no condition", {}, [100, 101, 102]],
  ["equality", { live: 1 }, [100]],
  ["equality with a flag", { promoted: true }, [102]],
  ["entries hold together", { live: 0, promoted: true }, [102]],
  ["@in", { id: { "@in": [100, 102, 7] } }, [100, 102]],
  ["@nin", { id: { "@nin": [100, 102] } }, [101]],
  ["@ne", { live: { "@ne": 1 } }, [101, 102]],
  ["a missing field differs", { promoted: { "@ne": true } }, [100, 101]],
  ["@gt and @lte", { id: { "@gt": 100, "@lte": 102 } }, [101, 102]],
  ["@gte and @lt", { id: { "@gte": 100, "@lt": 102 } }, [100, 101]],
  ["a missing field has no size", { promoted: { "@gt": -1 } }, []],
  ["@like, by any language", { team: { "@like": { eng: "asg", fra: "VALE" } } }, [100, 101]],
  ["@now", { start: { "@now": { "@gte": 0, "@lt": 600 } } }, [101]],
  ["@limit", { "@limit": 2 }, [100, 101]],
  ["@or", { "@or": [{ live: 1 }, { promoted: true }] }, [100, 102]],
  ["@and", { "@and": [{ "@or": [{ id: 100 }, { id: 101 }] }, { live: 0 }] }, [101]],
  ["a field that every object has", { constructor: { "@ne": 1 }, toString: "x" }, []],
])("selects games by %s", (_name, game, ids) => {
  const tree = read({ game: ["id"] }, { game }) as { game: JsonObject };
  // Integer keys are listed in ascending order whatever the order of insertion, so the expected
  // ids must ascend, and this can't show in which order the games were found.
  expect(Object.keys(tree.game).map(Number)).toEqual(ids);
});

// In the case of joined filters, the limit leaves the first filter with game 100 and its market
// 1001, and the second adds market 1000 to the same game. Market 1002 is of type TOTALS too, but
// its game 101 is beyond the limit.
test.each<[string, JsonObject, JsonObject | undefined, JsonObject]>([
  [
    "nests the levels that are named and leaves out the others",
    { sport: ["name"], game: [["id", "unknown"]] },
    { sport: { id: 1 } },
    { sport: { 1: { name: "Football", game: { 100: { id: 100 }, 101: { id: 101 } } } } },
  ],
  [
    "counts, and keeps an item with nothing beneath it when nothing is asked of that",
    { league: ["id"], game: "@count" },
    { sport: { id: 1 } },
    { league: { 10: { id: 10, game: 2 }, 11: { id: 11, game: 0 } } },
  ],
  [
    "drops what has no match beneath it",
    { league: ["id"], game: "@count" },
    { game: {}, market: { type: "WINNER" } },
    { league: { 10: { id: 10, game: 1 } } },
  ],
  [
    "takes what holds within a field",
    { league: ["id"] },
    { league: { info: { is_olympic: true } } },
    { league: { 12: { id: 12 } } },
  ],
  [
    "gives all fields for an empty list",
    { market: ["@count"] },
    { game: { id: 101 } },
    { market: { 1002: { id: 1002, type: "TOTALS", base: 3 } } },
  ],
  [
    "joins filters, each with a limit of its own",
    { game: ["id"], market: ["id"] },
    {
      "@or": [
        { game: { "@limit": 1 }, market: { type: "TOTALS" } },
        { league: { name: "Coastal" }, market: { type: "WINNER" } },
      ],
    },
    { game: { 100: { id: 100, market: { 1000: { id: 1000 }, 1001: { id: 1001 } } } } },
  ],
])("%s", (_name, what, where, tree) => {
  expect(read(what, where)).toEqual(tree);
});

test.each<[string, JsonObject, JsonObject, number]>([
  ["an unknown level", { planet: [] }, {}, codes.invalidLevel],
  ["a filter on an unknown level", { game: [] }, { planet: {} }, codes.invalidLevel],
  ["a field that is no name", { game: [7] }, {}, codes.invalidField],
  ["a selection that is no list", { game: "id" }, {}, codes.querySyntax],
  ["an unknown operator", { game: [] }, { game: { id: { "@near": 1 } } }, codes.querySyntax],
  ["an operand of the wrong kind", { game: [] }, { game: { id: { "@in": 1 } } }, codes.querySyntax],
  ["a condition that is no map", { game: [] }, { game: 71 }, codes.querySyntax],
])("refuses %s", (_name, what, where, code) => {
  // The arrow function delays the call so that the matcher can catch the error, whether it comes
  // from creating the query or from reading it. Only the code is compared, so the wording of a
  // message may change.
  expect(() => read(what, where)).toThrow(expect.objectContaining({ code }));
});
