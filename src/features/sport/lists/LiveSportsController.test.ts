/*
 * Runs the live list against a fake backend and a fake phone, and reads back what the controller
 * offers a page. Before each test a controller starts and its list request is answered with the
 * same three sports; the requests for scores and markets stay open, so a test can settle them in
 * the order it needs. `sent` empties the log of commands, so calling it before a step limits the
 * next check to what that step sent. The selected tab lives in `navigationValues`, outside the
 * controller, which is why tests that start again as after a launch reset it.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { sportValues } from "@/core/brand/sportValues";
import { navigationValues } from "@/core/navigation/navigationValues";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { LiveSportsController } from "./LiveSportsController";
import { SportFilterController } from "./SportFilterController";
import { noFilter } from "./SportFilterState";

/**
 * `treeOf` uses these ids as `order` too, so tabs without pins come out as 1, 3, 4.
 */
const [football, basketball, tennis] = [1, 3, 4];

/** Games by id for each sport. */
const treeOf = (sports: Record<number, JsonObject>): JsonObject => ({
  sport: Object.fromEntries(
    Object.entries(sports).map(([id, game]) => {
      // Region 2 and competition 3 are the same under every sport: only the sport and the game id
      // tell games apart here.
      const competition = { 3: { id: 3, game } };
      return [id, { id: Number(id), order: Number(id), region: { 2: { id: 2, competition } } }];
    }),
  ),
});

/**
 * Football has two games, so that a price for game 10 leaves 11 without one, as in `[1.8,
 * undefined]`. The name is only in this tree, never in scores or prices, which shows whether it
 * survives the joining.
 */
const evening = treeOf({
  [football]: { 10: { id: 10, team1_name: "Kestrel Vale" }, 11: { id: 11 } },
  [basketball]: { 30: { id: 30 } },
  [tennis]: { 40: { id: 40 } },
});

/**
 * An answer or push for the markets subscription. The ids of market and event are fixed, so a
 * second price for the same game changes the known event instead of adding another: 1.5, then 1.8,
 * leaves 1.8.
 */
const priceOf = (gameId: number, sportId: number, price: number) => {
  const market = { 5: { id: 5, event: { 6: { id: 6, price } } } };
  return treeOf({ [sportId]: { [gameId]: { id: gameId, market } } });
};

let backend: FakeBackend;
let phone: FakePhone;
let filter: SportFilterController;
let live: LiveSportsController;

/** Commands sent since the last call: "get SPORT_MARKETS_1", "unsubscribe 7". */
const sent = () =>
  backend.takeSent().map(({ command, params, rid }) => `${command} ${rid ?? params?.subid}`);

/** Copies the data: pushes change them in place, and other answers use the same object. */
const answer = (rid: string, subid: string, data: JsonObject) =>
  backend.answer(rid, { subid, data: structuredClone(data) });

const tabs = () => live.sports.map(({ id }) => id);

/**
 * Goes through `find`, since the games in `gamesBySport` come from the list alone and have no
 * current score or price.
 */
const gamesOf = (sportId: number) =>
  (live.gamesBySport.get(sportId) ?? []).map(({ id }) => live.find(id));

const pricesOf = (sportId: number) =>
  gamesOf(sportId).map((game) => game?.markets[0]?.events[0]?.price);

/**
 * Reads the variables when called, so a test can replace `backend` and keep `phone`, with the
 * preferences stored on it.
 */
function start() {
  live = new LiveSportsController("sport", backend, phone.preferences, filter);
  live.start();
}

// The phone is new and knows no first sport, so `start` requests only the list. Its answer then
// selects football, which opens the details.
beforeEach(() => {
  backend = new FakeBackend();
  phone = new FakePhone();
  filter = new SportFilterController();
  start();
  answer("LIVE_SPORTS_STATIC", "tree", evening);
});

afterEach(() => live.dispose());

test("the first answer has the games, and the second the prices of the selected sport", () => {
  expect(sent()).toEqual(["get LIVE_SPORTS_STATIC", "get SPORT_SCORES_1", "get SPORT_MARKETS_1"]);
  expect([tabs(), live.selectedSportId]).toEqual([[1, 3, 4], football]);
  // A price only notifies and doesn't arrange the list again, so even the map must stay the same
  // object. A page can rely on that to skip work.
  const before = live.gamesBySport.get(football);
  answer("SPORT_MARKETS_1", "prices", priceOf(10, football, 1.5));
  backend.push("prices", priceOf(10, football, 1.8));
  expect(pricesOf(football)).toEqual([1.8, undefined]);
  expect(gamesOf(football)[0]?.fields.team1Name).toBe("Kestrel Vale");
  expect(live.gamesBySport.get(football)).toBe(before);
});

test("the next start preloads the first sport's prices, and replaces them if another sport is first", () => {
  // Keeps the phone, where the first answer stored football as the first sport. The tab is reset,
  // or it would still name the sport from before.
  const startAgain = () => {
    live.dispose();
    navigationValues.reset();
    backend = new FakeBackend();
    start();
  };
  startAgain();
  // All three leave before any answer: the stored id is 1, so the details open together with the
  // list.
  expect(sent()).toEqual(["get LIVE_SPORTS_STATIC", "get SPORT_SCORES_1", "get SPORT_MARKETS_1"]);
  answer("SPORT_MARKETS_1", "prices", priceOf(10, football, 1.5));
  // Football is first again and its details are open already. Nothing more is sent, and the price
  // that came before the list is shown.
  answer("LIVE_SPORTS_STATIC", "tree", evening);
  expect([sent(), pricesOf(football)]).toEqual([[], [1.5, undefined]]);

  startAgain();
  sent();
  // Now 4 is first while 1 is preloaded, so the details open anew. No unsubscribe is expected,
  // because the football requests were never answered and have no subscription id yet.
  answer("LIVE_SPORTS_STATIC", "tree", treeOf({ [tennis]: { 40: { id: 40 } } }));
  expect([live.selectedSportId, sent()]).toEqual([
    tennis,
    ["get SPORT_SCORES_4", "get SPORT_MARKETS_4"],
  ]);
});

test("a game whose main markets have closed keeps its score, and the way to the others", () => {
  answer("SPORT_MARKETS_1", "prices", priceOf(10, football, 1.5));
  const score = { id: 10, info: { score1: "2" }, markets_count: 7 };
  answer("SPORT_SCORES_1", "scores", treeOf({ [football]: { 10: score } }));
  // Empties the markets subscription while it is loaded. The game then gets no markets rather than
  // its former 1.5, which would only be kept while markets are loading.
  backend.push("prices", { sport: null });
  const [game] = gamesOf(football);
  expect(game?.fields).toMatchObject({ score1: "2", marketsCount: 7, team1Name: "Kestrel Vale" });
  expect(game?.markets).toEqual([]);
});

test("a game has no score until one is told, also in cricket, where they begin at 0", () => {
  const cricket = 19;
  // Requests the list again, so that it can be answered with another tree. Football is missing
  // there, and cricket takes its place as the selected sport.
  live.resubscribe();
  answer("LIVE_SPORTS_STATIC", "tree", treeOf({ [cricket]: { 50: { id: 50 } } }));
  const score = () => gamesOf(cricket).map((game) => game?.fields.score1);
  expect(score()).toEqual([""]);
  expect(gamesOf(cricket)[0]?.fields.isLive).toBe(true);
  const stats = { score_set1: { team1_value: 245 } };
  answer("SPORT_SCORES_19", "scores", treeOf({ [cricket]: { 50: { id: 50, stats } } }));
  expect(score()).toEqual(["245"]);
});

test("prices that arrive before the scores can't be picked: the game may be suspended", () => {
  const isBlocked = () => gamesOf(football)[0]?.fields.isBlocked;
  answer("SPORT_MARKETS_1", "prices", priceOf(10, football, 1.5));
  // Without a score, `addScore` blocks the game, even though its price is known. Only the answer
  // with `is_blocked: 0` releases it.
  expect([pricesOf(football)[0], isBlocked()]).toEqual([1.5, true]);
  answer("SPORT_SCORES_1", "scores", treeOf({ [football]: { 10: { id: 10, is_blocked: 0 } } }));
  expect(isBlocked()).toBe(false);
});

test("after quick taps on several sports, only the subscriptions of the last one stay", () => {
  answer("SPORT_MARKETS_1", "a", priceOf(10, football, 1.5));
  sent();
  live.selectSport(basketball);
  live.selectSport(tennis);
  live.selectSport(basketball);
  // The second request for basketball has its own id and is answered first. The answers to the two
  // older requests come later and must neither replace 4 with 2 nor give tennis a price.
  answer("SPORT_MARKETS_3_2", "d", priceOf(30, basketball, 4));
  answer("SPORT_MARKETS_3", "b", priceOf(30, basketball, 2));
  answer("SPORT_MARKETS_4", "c", priceOf(40, tennis, 3));
  expect([live.selectedSportId, pricesOf(basketball), pricesOf(tennis)]).toEqual([
    basketball,
    [4],
    [undefined],
  ]);
  // Football's subscription ends at the first tap. Those of "b" and "c" can end only when their
  // late answers tell the ids, hence this order.
  const ended = sent().filter((command) => command.startsWith("unsubscribe"));
  expect(ended).toEqual(["unsubscribe a", "unsubscribe b", "unsubscribe c"]);
});

test("an error of either request can be retried", () => {
  backend.refuse("SPORT_MARKETS_1");
  // An empty answer counts as loaded, so the error of the details comes from the markets alone,
  // and `retry` leaves the list as it is.
  answer("SPORT_SCORES_1", "scores", {});
  expect([live.status, live.readDetailsStatus(football)]).toEqual(["loaded", "error"]);
  live.retry();
  answer("SPORT_MARKETS_1", "prices", priceOf(10, football, 1.5));
  expect(pricesOf(football)).toEqual([1.5, undefined]);
  live.resubscribe();
  backend.refuse("LIVE_SPORTS_STATIC");
  // Here the details have been requested again and haven't failed. They report an error because
  // the list has, and without it no games are added or removed.
  expect([live.status, live.readDetailsStatus(football)]).toEqual(["error", "error"]);
  live.retry();
  answer("LIVE_SPORTS_STATIC", "tree2", evening);
  expect([live.status, tabs()]).toEqual(["loaded", [1, 3, 4]]);
});

test("a reconnect reloads both, and the games stay meanwhile", () => {
  answer("SPORT_MARKETS_1", "prices", priceOf(10, football, 1.5));
  sent();
  backend.reconnect();
  expect(sent().filter((command) => command.startsWith("get"))).toEqual([
    "get LIVE_SPORTS_STATIC",
    "get SPORT_SCORES_1",
    "get SPORT_MARKETS_1",
  ]);
  // None of the three requests is answered yet, so this is the price from before the reconnect.
  expect(pricesOf(football)).toEqual([1.5, undefined]);
});

test("pinned sports lead in the order of pinning, also the next time; the sport shown stays", () => {
  live.togglePinnedSport(tennis);
  live.togglePinnedSport(basketball);
  expect([tabs(), live.selectedSportId]).toEqual([[4, 3, 1], football]);
  live.togglePinnedSport(tennis);
  live.dispose();
  start();
  answer("LIVE_SPORTS_STATIC", "tree2", evening);
  // Only 3 is still pinned and ranks 0. The others share rank 1, and the stable sort leaves them
  // in their order.
  expect(tabs()).toEqual([3, 1, 4]);
  expect(phone.preferences.read("PINNED_LIVE_SPORTS", [])).toEqual(["3"]);
});

test("the live lists of sports and e-sports share their pins", () => {
  // Made before the first pin, so its own copy of the ids is empty. It must read the stored ones
  // again when toggling, or it would save 75 alone and lose 4.
  const eSports = new LiveSportsController("eSport", backend, phone.preferences, filter);
  live.togglePinnedSport(tennis);
  eSports.togglePinnedSport(75);
  expect(phone.preferences.read("PINNED_LIVE_SPORTS", [])).toEqual(["4", "75"]);
  eSports.dispose();
});

test("a link chooses the sport; the first one stands in when its last game has ended", () => {
  // This value has a key but no id. The controller finds the sport and writes its id back, so
  // later changes of the list can't move the tab.
  navigationValues.setValue("liveIndex", { key: "Tennis" });
  expect(live.selectedSportId).toBe(tennis);
  backend.push("tree", { sport: { [tennis]: null } });
  expect([live.selectedSportId, navigationValues.read("liveIndex").id]).toEqual([
    football,
    football,
  ]);
});

test("what is popular opens first where a brand wants it, unless a link names a sport", () => {
  const popular = vi.spyOn(sportValues, "hasPopularLiveTab", "get").mockReturnValue(true);
  // The controller from `beforeEach` has already stored football as the tab, which would win over
  // the popular one. Hence the reset and the new start.
  live.dispose();
  navigationValues.reset();
  start();
  answer("LIVE_SPORTS_STATIC", "tree", evening);
  live.togglePinnedSport(tennis);
  expect([tabs(), live.selectedSportId]).toEqual([[-1, 4, 1, 3], -1]);
  sent();
  navigationValues.setValue("liveIndex", { id: basketball });
  expect([live.selectedSportId, sent()]).toEqual([
    basketball,
    ["get SPORT_SCORES_3", "get SPORT_MARKETS_3"],
  ]);
  // The popular tab has no details, so those of basketball stay open and nothing is sent.
  live.selectSport(-1);
  expect([live.selectedSportId, sent()]).toEqual([-1, []]);
  // With no live games the popular tab goes too, otherwise the list would count as filled.
  backend.push("tree", { sport: null });
  expect(live.status).toBe("gameNotFound");
  popular.mockRestore();
});

test("e-sports are all there, whatever the filter of the sports, and nothing else is", () => {
  const eSports = new LiveSportsController("eSport", backend, phone.preferences, filter);
  eSports.start();
  const never = () => false;
  const knowledge = {
    hasVideoStream: never,
    isFastTvStream: never,
    isBoosted: never,
    isWatched: never,
  };
  filter.learn(knowledge);
  // No game has video, so this would empty the list of sports. For e-sports only the sport's id
  // counts: 75 stays, and 1 is dropped although the answer has it.
  filter.apply({ ...noFilter, hasVideo: true });
  answer(
    "LIVE_SPORTS_STATIC_ESPORT",
    "e",
    treeOf({ 75: { 70: { id: 70 } }, 1: { 10: { id: 10 } } }),
  );
  expect(eSports.sports.map(({ id }) => id)).toEqual([75]);
  eSports.dispose();
});

test("only filters that the backend applies cause a reload", () => {
  const knowledge = {
    hasVideoStream: (gameId: number) => gameId === 11,
    isFastTvStream: () => false,
    isBoosted: () => false,
    isWatched: () => false,
  };
  sent();
  filter.setListKind("prematch");
  filter.learn(knowledge);
  filter.apply({ ...noFilter, hasVideo: true });
  // Video is checked on the loaded games: only 11 passes, so football is the one tab left and no
  // request is needed.
  expect([sent(), tabs(), live.gamesCount]).toEqual([[], [1], 1]);
  filter.apply({ ...noFilter, hasBetCloud: true });
  const [, request] = backend.sent;
  expect(request?.params?.where).toMatchObject({ competition: { cloud_available: true } });
  answer("LIVE_SPORTS_STATIC", "tree2", evening);
  // The filter applied last is built from `noFilter`, so video is no longer asked for and
  // basketball returns.
  expect(tabs()).toContain(basketball);
});
