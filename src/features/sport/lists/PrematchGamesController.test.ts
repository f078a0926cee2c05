/*
 * Checks what the list of upcoming games requests, when it asks again and which games it shows in
 * which order. Most tests play the backend by hand: `answer` replies to the command sent last, so
 * the list must have made its request before. The last two let a simulated world evaluate the
 * requests, which shows what their conditions really match instead of how they are written. Lists
 * made with `open` are collected, so that all of them are disposed after a test.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { Command, JsonObject } from "@/core/backend/protocol";
import { findHeadMarket } from "@/core/sport/HeadMarketFilter";
import { parseSportTree } from "@/core/sport/SportTreeStore";
import { FakeBackend } from "~tests/FakeBackend";
import { Query } from "../../../../sandbox/query/Query";
import { World } from "../../../../sandbox/World";
import { CompetitionsData } from "./CompetitionsData";
import { PrematchGamesController } from "./PrematchGamesController";
import { findTimeFilter, today } from "./PrematchTimeFilter";
import {
  buildCompetitionGamesRequest,
  buildFilteredPrematchGamesRequest,
  buildPrematchGamesFallbackRequest,
} from "./prematchGamesRequests";
import { buildPrematchSportsRequest } from "./prematchMenuRequests";
import { SportFilterController } from "./SportFilterController";
import { noFilter } from "./SportFilterState";

/**
 * Matches the ids in `treeOf`: sport 1, region 2, competition 3.
 */
const place = { competitionId: 3, regionId: 2, sportId: 1 };

const treeOf = (game: JsonObject): JsonObject => ({
  sport: { 1: { region: { 2: { competition: { 3: { game } } } } } },
});

let backend: FakeBackend;
let filter: SportFilterController;
let lists: PrematchGamesController[];

function open() {
  const list = new PrematchGamesController("sport", backend, filter);
  lists.push(list);
  return list;
}

/** Answers the request that was sent last. */
const answer = (subid: string, game: JsonObject) =>
  backend.answer(backend.sent.at(-1)?.rid ?? "", { subid, data: treeOf(game) });

/**
 * The condition of the latest command, so read it right after the step that should have sent a
 * request.
 */
const where = () => backend.sent.at(-1)?.params?.where as JsonObject;

const ids = ({ games }: PrematchGamesController) => games.map(({ id }) => id);

beforeEach(() => {
  backend = new FakeBackend();
  filter = new SportFilterController();
  lists = [];
});

afterEach(() => {
  for (const list of lists) list.dispose();
});

test("the next games come first", () => {
  const list = open();
  list.select(place);
  answer("7", { 10: { id: 10, start_ts: 300 }, 11: { id: 11, start_ts: 200 } });
  // The pushed game has the highest id and arrives last, but starts at 100, before 200 and 300. It
  // must lead, so neither id nor arrival decides.
  backend.push("7", treeOf({ 12: { id: 12, start_ts: 100 } }));
  expect([list.status, ids(list)]).toEqual(["loaded", [12, 11, 10]]);
});

test("two pages of one competition don't take each other's answers", () => {
  const [first, second] = [open(), open()];
  first.select(place);
  answer("7", { 10: { id: 10 } });
  second.select(place);
  answer("8", { 11: { id: 11 } });
  expect([ids(first), ids(second)]).toEqual([[10], [11]]);
  // Two requests and no unsubscribe: the second page neither shares the subscription of the first
  // nor ends it.
  expect(backend.sent.map(({ command }) => command)).toEqual(["get", "get"]);
});

test("for a competition without main markets, all markets are requested once", () => {
  const list = open();
  list.select(place);
  // The only game is an outright, so the list asks again with `market: {}` instead of the main
  // markets. Until that is answered it is still loading, not empty.
  answer("7", { 9: { id: 9, show_type: "OUTRIGHT" } });
  expect(list.status).toBe("loading");
  expect(where()).toEqual({
    sport: { id: 1 },
    region: {},
    competition: { id: 3 },
    game: {},
    market: {},
  });
  // The second answer is empty as well, yet no further command follows. Otherwise an empty
  // competition would be requested endlessly.
  answer("8", {});
  expect([list.status, backend.sent.length]).toEqual(["loaded", 3]);
});

test("the time filter holds in all that is asked; today ends at midnight, whenever that is", () => {
  const list = open();
  // The range excludes the last second before midnight: at 20:00 it ends at 4 * 3600 - 1 = 14399
  // seconds from now.
  const untilMidnight = (hours: number) => ({
    start_ts: { "@now": { "@gte": 0, "@lt": hours * 3600 - 1 } },
  });
  vi.setSystemTime(new Date(2026, 2, 14, 20));
  list.selectWithTimeFilter(place, today);
  answer("7", {});
  expect(where()).toMatchObject({ game: untilMidnight(4), market: {} });
  answer("8", { 10: { id: 10 } });
  // Removes the only game. A list that becomes empty through a push stays loaded and doesn't start
  // another search for markets.
  backend.push("8", treeOf({ 10: null }));
  expect([list.status, ids(list), backend.sent.length]).toEqual(["loaded", [], 3]);
  vi.setSystemTime(new Date(2026, 2, 14, 22));
  backend.reconnect();
  // The request is built anew with the current time, so two hours remain: 7199 seconds. It also
  // starts with the main markets again, not with the wider request that was open before.
  expect(where()).toMatchObject({ game: untilMidnight(2), market: { "@or": expect.anything() } });
});

// Each row has the flags, what they add to the condition for games, and the whole condition for
// the competition. Bet builder narrows the games, bet cloud the competition.
test.each([
  [noFilter, {}, { id: 3 }],
  [
    { ...noFilter, hasBetBuilder: true, hasBetCloud: true },
    { sportcast_id: { "@gt": 1 } },
    { id: 3, cloud_available: true },
  ],
])("the filter's flags narrow the upcoming games: %#", (flags, game, competition) => {
  filter.filter = flags;
  open().selectWithTimeFilter(place, findTimeFilter("3 hours"));
  expect(where()).toMatchObject({
    game: { start_ts: { "@now": { "@gte": 0, "@lt": 3 * 3600 } }, ...game },
    region: { id: 2 },
  });
  // Compared exactly, unlike the rest: `toMatchObject` would accept a `cloud_available` left over
  // in the row without flags.
  expect(where().competition).toEqual(competition);
});

test("a new filter reloads the games", () => {
  filter.apply({ ...noFilter, hasBetCloud: true });
  const list = open();
  list.selectWithTimeFilter(place);
  answer("7", { 10: { id: 10 } });
  // The backend applies this flag, so the games that it held back can only come with a new
  // request. The next `answer` goes to that one.
  filter.apply(noFilter);
  expect(where().competition).toEqual({ id: 3 });
  answer("8", { 10: { id: 10 }, 11: { id: 11 } });
  expect(ids(list)).toEqual([10, 11]);
});

test("upcoming games can be narrowed to those with insights where live games have none", () => {
  const never = () => false;
  filter.learn({
    hasVideoStream: never,
    isFastTvStream: never,
    isBoosted: never,
    // The answer has both games. The list itself drops 10, by what the filter has learned here.
    isWatched: (gameId) => gameId === 11,
  });
  filter.apply({ ...noFilter, isWatched: true });
  const list = open();
  list.selectWithTimeFilter(place);
  answer("7", { 10: { id: 10 }, 11: { id: 11 } });
  expect(ids(list)).toEqual([11]);
});

const askWorld = ({ sport, clock }: World, { params = {} }: Command) =>
  new Query(sport.store, params, clock.seconds).read();

test("a half's result doesn't pass for that of the game while this one is closed", () => {
  const world = new World();
  const { item } = world.sport.find(1, "coming");
  for (const market of item.children.values()) {
    // Leaves the game only markets for its parts, such as a half, so that its main markets seem
    // closed.
    if (market.fields.display_sub_key === "MATCH") world.sport.store.remove(market);
  }
  const competitionId = item.parent?.id ?? 0;
  const games = buildCompetitionGamesRequest({ competitionId, regionId: 0, sportId: 1 });
  const found = parseSportTree(askWorld(world, buildPrematchGamesFallbackRequest(games)));
  const game = found.find(({ id }) => id === item.id);
  // Proves that a market with this display key is still there. Without this check, the next one
  // would also pass for a game with no markets at all.
  expect(game?.markets.some(({ displayKey }) => displayKey === "WINNER")).toBe(true);
  expect(game && findHeadMarket(game, "winner")).toBeUndefined();
});

test("a competition lists all that the menu counts, also the bet on who wins it", () => {
  const world = new World();
  const read = (request: Command) => askWorld(world, request);
  const menu = new CompetitionsData();
  // The menu and the lists are read from the same world with the same empty filter, so their
  // numbers can be compared.
  menu.replaceAll(read(buildPrematchSportsRequest(noFilter, 0)));
  const [football] = menu.sports;
  const counts = football?.regionsList.map(({ id, count }) => [id, count]);
  const listed = football?.regionsList.map(({ id: regionId }) => {
    // Competition 0 stands for the whole region here, because the menu's count is that of a
    // region.
    const place = { competitionId: 0, regionId, sportId: football.id };
    return [
      regionId,
      parseSportTree(read(buildFilteredPrematchGamesRequest(place, 0, noFilter))).length,
    ];
  });
  expect(listed).toEqual(counts);
});
