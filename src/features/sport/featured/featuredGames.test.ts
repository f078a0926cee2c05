/*
 * Tests the controllers behind the featured sections against a fake backend. A test starts a
 * controller, answers its requests by their `rid`, and then checks what the controller lists and
 * what it asked for next. Several controllers work in two steps, first fetching ids and then the
 * games with those ids, which is why many checks look at the latest `get` request. The backend,
 * the player and the controller to dispose of are shared variables, set anew for each test.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import { toastQueue } from "@/core/feedback/ToastQueue";
import type { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { watchPages } from "~tests/watchPages";
import { BoostedGamesController } from "./BoostedGamesController";
import { NationalEventsController } from "./NationalEventsController";
import { findPopularOutcome, PrematchPopularBetsController } from "./PrematchPopularBetsController";
import { RecommendedGamesController } from "./RecommendedGamesController";
import { TodayGamesController } from "./TodayGamesController";
import { TopWinningBetsController } from "./TopWinningBetsController";

let backend: FakeBackend;
let player: FakePlayer;
let controller: ChangeNotifier | undefined;

beforeEach(() => {
  backend = new FakeBackend();
  player = new FakePlayer();
});
// Optional, since a test may fail before it has started a controller.
afterEach(() => controller?.dispose());

/**
 * Remembers the controller for `afterEach`, so a test should start just one: a second would
 * replace the first, which would then not be disposed of. `start` is optional because not every
 * controller has to have one.
 */
function start<C extends ChangeNotifier & { start?(): void }>(started: C) {
  controller = started;
  started.start?.();
  return started;
}

/** The ids of the games that the latest request wants. */
const wanted = () => {
  // Takes the last `get`, as earlier ones may have asked for other games. Gives undefined if there
  // is none or if it doesn't select by id.
  const where = backend.sent.findLast(({ command }) => command === "get")?.params?.where;
  return (where as { game?: { id?: { "@in"?: unknown } } } | undefined)?.game?.id?.["@in"];
};

const treeOf = (...ids: number[]) => treeWith(ids.map((id) => ({ id })));

/**
 * Wraps the games in the backend's tree of sport, region and competition, one of each, all with id
 * 1.
 */
const treeWith = (games: readonly { id: number; start_ts?: number }[]) => {
  const game = Object.fromEntries(games.map((game) => [game.id, game]));
  return { sport: { 1: { id: 1, region: { 1: { id: 1, competition: { 1: { id: 1, game } } } } } } };
};

test("recommended games stay visible while they reload, after a login and periodically", () => {
  const recommended = start(new RecommendedGamesController(backend, player));
  const listed = () => recommended.games.map(({ id }) => id);
  // The unreadable entries and the second 7 have to be dropped, which leaves a single id to ask
  // for.
  backend.answer("GET_SUGGESTED_BETS", { data: [{ game: 7 }, null, { game: "x" }, { game: 7 }] });
  expect(wanted()).toEqual([7]);
  backend.answer("GET_RECOMMENDED_GAMES", { subid: "1", data: treeOf(7) });
  expect(listed()).toEqual([7]);

  // The login asks for suggestions anew. Game 7 must stay listed until the games of the new answer
  // are there, not just their ids.
  player.load();
  backend.answer("GET_SUGGESTED_BETS", { data: [{ game: 8 }] });
  expect(listed()).toEqual([7]);
  backend.answer("GET_RECOMMENDED_GAMES", { subid: "2", data: treeOf(8) });
  expect(listed()).toEqual([8]);
  // Stops one millisecond short of 20 minutes and clears the requests, so that the one found
  // afterwards can only come from the last millisecond.
  vi.advanceTimersByTime(20 * 60_000 - 1);
  backend.takeSent();
  vi.advanceTimersByTime(1);
  expect(backend.takeSent().map(({ rid }) => rid)).toContain("GET_SUGGESTED_BETS");

  // The suggestions were the player's own, so here the list empties at once instead of waiting for
  // a reload.
  player.forget();
  expect(listed()).toEqual([]);
});

// At 22:30 the day has 1.5 hours left, which is 5400 seconds. At 23:30 its last hour has begun, so
// the reach is half an hour plus the whole next day: 24.5 hours, or 88200 seconds. Both cases then
// move on to 23:00, after 30 minutes or 23.5 hours, where the reach becomes 1 + 24 = 25 hours.
test.each([
  ["to its end, until its last hour begins", { time: [22, 30], seconds: 5400 }, 30, 25 * 3600],
  [
    "in its last hour to that of the next",
    { time: [23, 30], seconds: 88200 },
    23.5 * 60,
    25 * 3600,
  ],
])("today reaches %s", (_reach, { time: [hours, minutes], seconds }, minutesLater, later) => {
  // Built from local time, since the end of the day depends on the time zone. It has to be set
  // before the controller starts, as the first request already uses it.
  vi.setSystemTime(new Date(2026, 2, 14, hours, minutes));
  const today = start(new TodayGamesController(backend));
  const reach = () => {
    const where = backend.takeSent().findLast(({ command }) => command === "get")?.params?.where;
    return (where as { game?: { start_ts?: unknown } } | undefined)?.game?.start_ts;
  };
  expect(reach()).toEqual({ "@now": { "@gte": 0, "@lt": seconds } });
  // The request took some time, so the backend's end of the day is later.
  const end = Date.now() / 1000 + seconds;
  // Game 8 begins exactly at the end of the reach and belongs to the next day, so only game 7 may
  // be listed, even though the backend sent both.
  const games = [
    { id: 7, start_ts: end - 300 },
    { id: 8, start_ts: end },
  ];
  backend.answer("SUBS_TODAY_GAMES", { subid: "1", data: treeWith(games) });
  expect(today.games.map(({ id }) => id)).toEqual([7]);
  vi.advanceTimersByTime(minutesLater * 60_000);
  expect(reach()).toEqual({ "@now": { "@gte": 0, "@lt": later } });
});

test("a game that has begun leaves today's games, also while the page stays open", () => {
  const today = start(new TodayGamesController(backend));
  const start_ts = Date.now() / 1000 + 60;
  backend.answer("SUBS_TODAY_GAMES", { subid: "1", data: treeWith([{ id: 7, start_ts }]) });
  // Clears the first request, so that the `get` found below is one sent while the page stayed
  // open.
  backend.takeSent();
  // Game 7 began nine minutes ago by then, as it was to start after one.
  vi.advanceTimersByTime(10 * 60_000);
  const { rid = "" } = backend.sent.find(({ command }) => command === "get") ?? {};
  backend.answer(rid, { subid: "2", data: treeWith([{ id: 8, start_ts: start_ts + 3600 }]) });
  expect(today.games.map(({ id }) => id)).toEqual([8]);
});

test("unreadable groups of national events are left out", () => {
  const events = start(new NationalEventsController(backend));
  // A group needs a readable name. Within a group the matches keep their order, 9 before 5, while
  // the request has each id once and sorted.
  const details = [{ Name: "A", Matches: [9, 5] }, { Name: 3 }, null, { Name: "B", Matches: [5] }];
  backend.answer("GET_NATIONAL_EVENTS", { details });
  expect(events.groups).toEqual([
    { name: "A", matches: [9, 5] },
    { name: "B", matches: [5] },
  ]);
  expect(wanted()).toEqual([5, 9]);
});

test("of several popular bets on a game the first counts; they stay as long as the game is shown", () => {
  const popular = start(new PrematchPopularBetsController(backend));
  // The ids come as `match_id` or as `matchId`, and both are read. The second bet on game 11 loses
  // to the first, the entry without an id is dropped, and game 12 stays with defaults for what is
  // missing or unreadable.
  const details = [
    { match_id: 11, percentage: 62.5, market_name: "Result", event_name: "W1 " },
    { matchId: 11, percentage: 3 },
    { percentage: 40 },
    { matchId: 12, eventName: false },
  ];
  backend.answer("SUBS_POPULAR_BETS", { details });
  expect(popular.findBet(11)).toMatchObject({ percentage: 62.5, eventName: "W1" });
  expect(popular.findBet(12)).toMatchObject({ percentage: 0, eventName: "" });
  expect(new Set(wanted() as number[])).toEqual(new Set([11, 12]));

  // The new answer names only game 13, so that alone is asked for. Game 11 is still shown until
  // the new games arrive, and so must keep its bet.
  backend.reconnect();
  backend.answer("SUBS_POPULAR_BETS", { details: [{ match_id: 13 }] });
  expect([popular.findBet(11)?.percentage, wanted()]).toEqual([62.5, [13]]);
});

test("a popular bet has the price of its own market, and none where that can't be told", () => {
  const popular = start(new PrematchPopularBetsController(backend));
  const bet = (match_id: number, market_name: string) => ({
    match_id,
    market_name,
    event_name: "W1",
  });
  // Game 1 has a bet on the first name, game 2 on the second, and so on. The leading space checks
  // that names are compared trimmed.
  const names = [" Last goal", "Result", "Corners", "Equal", "Total", "Handicap"];
  const details = names.map((name, index) => bet(index + 1, name));
  backend.answer("SUBS_POPULAR_BETS", { details });
  // Makes an entry for `Object.fromEntries`. `line` adds fields to the outcome and `marketLine` to
  // the market, as a line's base can be on either.
  const market = (id: number, name: string, price: number, line = {}, marketLine = {}) => {
    const event = { [id]: { id, name: "W1 ", price, ...line } };
    return [id, { id, name, order: id, event, ...marketLine }] as const;
  };
  const markets = Object.fromEntries([
    market(10, "Result", 1.5),
    market(11, "Last goal", 2.5),
    market(12, "Equal", 3.5),
    market(13, "Equal", 4.5),
    // Markets with several lines, of which only one is left.
    market(14, "Total", 5.5, { base: 2.5 }),
    market(15, "Handicap", 6.5, {}, { base: 0 }),
  ]);
  const game = Object.fromEntries(
    names.map((_, index) => [index + 1, { id: index + 1, market: markets }]),
  );
  backend.answer("SUBS_PREMATCH_POPULAR_BETS_GAMES", {
    subid: "1",
    data: { sport: { 1: { region: { 1: { competition: { 1: { game } } } } } } },
  });
  const prices = names.map((_, index) => {
    const [game, bet] = [popular.find(index + 1)!, popular.findBet(index + 1)!];
    return findPopularOutcome(game, bet)?.price;
  });
  // Only the first two can be told. "Corners" has no market, "Equal" has two, and the last two
  // have a base. That of "Handicap" is 0, which must count as a base too.
  expect(prices).toEqual([2.5, 1.5, undefined, undefined, undefined, undefined]);
  const where = backend.sent.at(-1)?.params?.where as { market: { "@or": [unknown, unknown] } };
  // The name is asked for both as it came, with its space, and trimmed, as the backend's market
  // may have either.
  const asked = expect.arrayContaining([...names, "Last goal"]);
  expect(where.market["@or"][1]).toEqual({ name: { "@in": asked } });
});

// `tell` plays the part of the boosts, which this controller follows instead of loading them
// itself.
test("boosted games reload when others are boosted", () => {
  const games = start(new BoostedGamesController(backend));
  const refresh = vi.fn();
  const tell = (status: LoadStatus, ...ids: number[]) =>
    games.followBoosts({ status, boostedByGame: new Map(ids.map((id) => [id, []])), refresh });
  tell("loading");
  expect(games.status).toBe("init");
  // An error doesn't mean that there are no boosts.
  tell("error");
  expect(games.status).toBe("error");
  // Without boosts there are no games to ask for, so the refresh has to be passed on to the
  // boosts.
  games.refresh();
  expect([games.status, refresh.mock.calls.length]).toEqual(["loading", 1]);

  // Telling the same boost twice must lead to one request only.
  tell("loaded", 4);
  tell("loaded", 4);
  expect(backend.takeSent()).toHaveLength(1);
  backend.answer("SUBS_BOOSTED_MATCHES", { subid: "1", data: treeOf(4) });
  // The failure concerns the boosts, and the games loaded before remain valid.
  tell("error", 4);
  expect(games.status).toBe("loaded");
  // Game 6 is requested along with 4, while game 4 stays visible in the meantime. With no boosts
  // left, the list empties without waiting for an answer.
  tell("loaded", 4, 6);
  expect([wanted(), games.games.length]).toEqual([[4, 6], 1]);
  tell("loaded");
  expect([games.status, games.games.length]).toEqual(["loaded", 0]);
});

test("the winners' bets are loaded once, and again after a failure", () => {
  const winners = start(new TopWinningBetsController(backend));
  const won = { Amount: 2, WinAmount: 31.5, Currency: "EUR" };
  // An entry without a readable id is dropped. One with an unknown type, or without amounts, is
  // kept.
  const details = [{ ...won, DudId: 5, Type: 2 }, { DudId: "?" }, { DudId: 6, Type: 4 }];
  backend.answer("GET_TOP_WINNING_BETS", { details });
  expect(winners.topBets.map(({ dudId, type }) => [dudId, type])).toEqual([
    [5, "weekly"],
    [6, undefined],
  ]);

  winners.check(5);
  backend.refuse("CHECK_DUD_STATUS");
  expect(winners.dudRecord(5)).toEqual({ status: "error" });
  winners.check(5);
  const bet = { Id: 5, StateId: 4, TypeId: 1, Amount: 2, Price: 3, SelectionList: [] };
  backend.answer("CHECK_DUD_STATUS", { details: bet });
  // Clears the requests made so far, so that the empty list below proves that the third check sent
  // nothing.
  backend.takeSent();
  winners.check(5);
  expect([winners.dudRecord(5)?.record?.id, backend.takeSent()]).toEqual([5, []]);
});

test("a winner's competition is sought by its name, as the bet tells no more of it", () => {
  const pages = watchPages();
  const winners = start(new TopWinningBetsController(backend));
  const details = {
    ...{ Id: 5, StateId: 4, TypeId: 1, Amount: 2, Price: 3 },
    SelectionList: [{ SelectionId: 1, MatchId: 9, State: 4, SportId: 4, CompetitionName: "Cup" }],
  };
  winners.check(5);
  backend.answer("CHECK_DUD_STATUS", { details });
  const [selection] = winners.dudRecord(5)?.record?.selections ?? [];
  const regionWith = (order: number, id: number) => ({ order, competition: { [id]: {} } });
  // The first answer has two regions with a competition of that name. Region 2 has the lower
  // order, so its competition 22 is opened although region 1 has the lower id. The second answer
  // has none, which gives a toast and no page.
  for (const region of [{ 1: regionWith(2, 11), 2: regionWith(1, 22) }, {}]) {
    winners.openCompetition(selection!);
    expect(backend.sent.at(-1)?.params?.where).toEqual({
      sport: { id: 4 },
      competition: { name: "Cup" },
    });
    backend.answer("GET_NAMED_COMPETITION", { sport: { 4: { region } } });
  }
  expect(pages.opened).toMatchObject([
    { name: "CompetitionPage", arguments: { competitionId: 22, regionId: 2, sportId: 4 } },
  ]);
  expect(toastQueue.toasts.map(({ message }) => message)).toEqual(["CMS.GONE"]);
});
