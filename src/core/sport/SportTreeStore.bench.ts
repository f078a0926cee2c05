/*
 * Measures a push of five prices into a filled store against converting the whole tree anew. The
 * tree is built from the inside out, and ids derive from the ids above them, so `pushOfFive` can
 * compute the path to an existing selection. One store takes all pushes, each on top of the former
 * ones.
 */
import type { JsonObject } from "@/core/backend/protocol";
import { compare } from "../../../scripts/bench/compare";
import { parseSportTree, SportTreeStore } from "./SportTreeStore";

// A busy evening: 1,800 games of 12 markets, in 30 sports.

const range = (count: number) => Array.from({ length: count }, (_, index) => index + 1);

const byId = <Item extends { readonly id: number }>(items: readonly Item[]) =>
  Object.fromEntries(items.map((item) => [item.id, item]));

const market = (id: number) => ({
  id,
  name: `Market ${id % 12}`,
  type: "P1XP2",
  market_type: "P1XP2",
  display_key: "WINNER",
  group_id: 1 + (id % 4),
  group_name: `Group ${id % 4}`,
  order: id % 12,
  col_count: 3,
  event: byId(
    range(3).map((n) => ({
      id: id * 10 + n,
      name: `W${n}`,
      price: 1 + n / 2,
      order: n,
      type: "P1",
    })),
  ),
});

const game = (id: number) => ({
  id,
  team1_name: `Home ${id}`,
  team2_name: `Away ${id}`,
  start_ts: 1_773_500_000 + id,
  type: 2,
  markets_count: 12,
  info: { score1: "1", score2: "0", current_game_state: "set1", current_game_time: "31" },
  market: byId(range(12).map((n) => market(id * 100 + n))),
});

/**
 * Sport 2 has region 20, competition 200 and games 2001 to 2060. The markets of game 2001 are
 * 200101 to 200112, and the first of them has the selections 2001011 to 2001013.
 */
const sports = range(30).map((id) => ({
  id,
  order: id,
  alias: "Soccer",
  region: byId([
    {
      id: id * 10,
      competition: byId([{ id: id * 100, game: byId(range(60).map((n) => game(id * 1000 + n))) }]),
    },
  ]),
}));

const tree: JsonObject = { sport: byId(sports) };

/** New prices for five selections, in games of five sports. */
function pushOfFive(step: number): JsonObject {
  // Steps of 7 give five different sports: for step 1 these are 9, 16, 23, 30 and 7. Were two
  // equal, `Object.fromEntries` would keep just the last, and the push would shrink.
  const changed = range(5).map((n) => {
    const sport = 1 + ((step + n * 7) % 30);
    const gameId = sport * 1000 + 1 + (step % 60);
    const marketId = gameId * 100 + 1 + (step % 12);
    const event = { [marketId * 10 + 1]: { price: 1.5 + (step % 20) / 10 } };
    const competition = {
      [sport * 100]: { game: { [gameId]: { market: { [marketId]: { event } } } } },
    };
    return [sport, { region: { [sport * 10]: { competition } } }];
  });
  return { sport: Object.fromEntries(changed) };
}

const store = new SportTreeStore();
// Done before the comparison, so that filling the store isn't part of what a push costs. The store
// keeps this very tree and merges pushes into it.
store.replaceAll(tree);
let step = 0;

compare(
  "A push of five prices into 1,800 games of 12 markets, to converting them all",
  () => store.applyUpdate(pushOfFive(++step)),
  () => parseSportTree(tree),
);
