/*
 * Runs a `GameListSubscription` against a fake backend and checks when `games` stays the same
 * object and when it's arranged anew. Each test starts with games 10 and 11 loaded, sorted by
 * start time, and without the game whose id is in `hidden`.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { FakeBackend } from "~tests/FakeBackend";
import { byStart, GameListSubscription } from "./GameListSubscription";

const treeOf = (game: JsonObject): JsonObject => ({
  sport: { 1: { region: { 2: { competition: { 3: { game } } } } } },
});

let backend: FakeBackend;
let list: GameListSubscription;
let hidden: number;

beforeEach(() => {
  hidden = 0;
  backend = new FakeBackend();
  list = new GameListSubscription(backend, (games) =>
    byStart(games.filter(({ id }) => id !== hidden)),
  );
  list.open(() => ({ command: "get", rid: "GAMES" }));
  answer({ 10: { id: 10, start_ts: 300 }, 11: { id: 11, start_ts: 200 } });
});

afterEach(() => list.dispose());

const answer = (game: JsonObject) => backend.answer("GAMES", { subid: "7", data: treeOf(game) });
const push = (game: JsonObject) => backend.push("7", treeOf(game));
const ids = () => list.games.map(({ id }) => id);

test("the list stays the same object when scores change, and after a reload with the same games", () => {
  const { games } = list;
  push({ 10: { info: { score1: "1" }, markets_count: 7 } });
  list.refresh();
  answer({ 10: { id: 10, start_ts: 300 }, 11: { id: 11, start_ts: 200, info: { score1: "2" } } });
  expect(list.games).toBe(games);
  expect(list.find(11)?.fields.score1).toBe("2");
  // Game 10 now starts at 100 and the new game 12 at 150, both before game 11 at 200.
  push({ 10: { start_ts: 100 }, 12: { id: 12, start_ts: 150 } });
  expect(ids()).toEqual([10, 12, 11]);
});

test("`arrange` can filter games by the app's own state", () => {
  hidden = 10;
  // `hidden` isn't part of the store, so changing it alone would leave the cached list in place.
  list.rearrange();
  expect(ids()).toEqual([11]);
});
