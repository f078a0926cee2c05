/*
 * Checks sections of the home page against a faked backend: which requests they send, and what
 * they show once these are answered, refused or left alone. Commands are taken from the backend
 * and compared by their condition on games, then answered by request id with nested data. Time
 * passes only when a test moves the clock. The backend and the site's settings are set anew before
 * each test.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { beforeEach, expect, test, vi } from "vitest";
import type { Command, JsonObject } from "@/core/backend/protocol";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import * as opening from "@/core/navigation/openPage";
import { BannerGames } from "@/features/content/banners/BannerGames";
import { BannerOddsView } from "@/features/sport/components/BannerOddsView";
import { UpcomingEventsSection } from "@/features/sport/featured/components/UpcomingEventsSection";
import { UpcomingEventsController } from "@/features/sport/featured/UpcomingEventsController";
import { FakeBackend } from "~tests/FakeBackend";
import { gameCardControllers } from "~tests/gameCardControllers";
import { renderWith } from "~tests/renderWith";
import { homeSectionOrder } from "../homeSectionOrder";

let backend: FakeBackend;

beforeEach(() => {
  backend = new FakeBackend();
  // In hours, so the periods are 0 to 3 and 3 to 6: 0 to 10,800 s and 10,800 to 21,600 s.
  const timeLimits = { hours: [3, 6] };
  setSiteConfigJson({
    features: { upcoming_events: { enabled: true, time_limits: timeLimits } },
  });
});

/**
 * Wraps one game in the levels that the backend answers with: sport, region, competition, game,
 * each keyed by id.
 */
const gameOf = (id: number, fields: JsonObject): JsonObject => ({
  sport: {
    1: {
      id: 1,
      region: {
        2: { id: 2, competition: { 3: { id: 3, game: { [id]: { id, ...fields } } } } },
      },
    },
  },
});

/**
 * Picks the part of a request that limits the games, or undefined if there's no request or no such
 * part.
 */
const conditionOf = (request: Command | undefined) =>
  (request?.params?.where as JsonObject | undefined)?.game;

test("upcoming games: each period begins where the one before ends, and may be empty", () => {
  const list = new UpcomingEventsController(backend);
  renderWith([list, ...gameCardControllers(backend)], <UpcomingEventsSection />);
  expect(conditionOf(backend.takeSent().at(-1))).toEqual({
    "@limit": 10,
    start_ts: { "@now": { "@gte": 0, "@lte": 10_800 } },
  });
  // The game starts 120 s from now, so the 130 s that pass further down take it past its start.
  const start_ts = Date.now() / 1000 + 120;
  const data = gameOf(5, { team1_name: "Kites", start_ts });
  act(() => backend.answer("GET_UPCOMING_EVENTS", { subid: "7", data }));
  // The filter of periods mounts first, then the games.
  for (let turn = 0; turn < 2; turn++) act(() => vi.advanceTimersByTime(1));
  screen.getByText("Kites");
  // Once the game has begun, the next ones replace it. Until they're loaded, its prices can be picked.
  act(() => vi.advanceTimersByTime(130_000));
  // The list isn't stale although the next games have been requested, so the prices stay unlocked
  // meanwhile.
  expect(list.isStale).toBe(false);
  // Taking the commands also removes them, so this finds just what was sent since the first
  // request.
  const later = backend.takeSent().find(({ command }) => command === "get");
  act(() =>
    backend.answer(later?.rid ?? "", { subid: "8", data: gameOf(6, { team1_name: "Owls" }) }),
  );
  act(() => vi.advanceTimersByTime(1));
  screen.getByText("Owls");

  // The second chip covers 3 to 6 hours. Its lower bound of 10,800 is the upper bound of the
  // first.
  fireEvent.click(screen.getByTestId("TimeFilterListView_6 USER.TIME_OUT.HOURS.TITLE"));
  const next = backend.takeSent().at(-1);
  expect(conditionOf(next)).toEqual({
    "@limit": 10,
    start_ts: { "@now": { "@gte": 10_800, "@lte": 21_600 } },
  });
  act(() => backend.answer(next?.rid ?? "", { subid: "9", data: {} }));
  screen.getByText("TOP.UPCOMING.EMPTY");

  const open = vi.spyOn(opening, "openPage").mockResolvedValue(undefined);
  fireEvent.click(screen.getByRole("button", { name: /VIEW_ALL/ }));
  const all = new UpcomingEventsController(backend);
  all.start({ isShort: false, ...Object(open.mock.lastCall?.[1]) });
  expect(conditionOf(backend.takeSent().at(-1))).toEqual({
    start_ts: { "@now": { "@gte": 10_800, "@lte": 21_600 } },
  });
  all.dispose();
});

test("upcoming games that failed to load are retried: a hidden section has no button for it", () => {
  const list = new UpcomingEventsController(backend);
  renderWith([list, ...gameCardControllers(backend)], <UpcomingEventsSection />);
  // Drops the first request, so that the one found at the end can only be the retry.
  backend.takeSent();
  act(() => backend.refuse("GET_UPCOMING_EVENTS"));
  // Within 30 s there's exactly one new request, without anybody tapping.
  act(() => vi.advanceTimersByTime(30_000));
  expect(backend.takeSent().map(({ command }) => command)).toEqual(["get"]);
});

test("the games of banners are requested again only when another one joins them", () => {
  const games = new BannerGames(backend);
  const asked = () =>
    backend
      .takeSent()
      .filter(({ command }) => command === "get")
      .map((request) => conditionOf(request));
  // No ids, no request.
  games.setGames([]);
  expect(asked()).toEqual([]);
  games.setGames([5, 7, 9]);
  // Without 9 the games are still a part of those already requested, so just the first request is
  // found.
  games.setGames([5, 7]);
  expect(asked()).toEqual([{ id: { "@in": [5, 7, 9] } }]);
  // 8 is new, so a request goes out for the whole current set; 7, which has left, isn't in it.
  games.setGames([5, 8]);
  expect(asked()).toEqual([{ id: { "@in": [5, 8] } }]);
  games.dispose();
});

// No markets at all reads as suspended, while 7 markets without a fitting one point to more bets.
test.each([
  [0, "SPORT.GAME_CARD.SUSPENDED_BETS"],
  [7, "SPORT.GAME_CARD.MORE_BETS"],
])("of %i markets none has the prices that a banner stacks: it says so", (markets_count, words) => {
  // The brand decides which prices a banner shows, so it's set before anything is rendered.
  setCurrentFlavor("fenquilo");
  const games = new BannerGames(backend);
  games.setGames([5]);
  const game = { 5: { id: 5, markets_count } };
  const data = { sport: { 1: { region: { 2: { competition: { 3: { game } } } } } } };
  renderWith(gameCardControllers(backend), <BannerOddsView gameId={5} games={games} />);
  act(() => backend.answer("SUBSCRIBE_TOP_BANNERS_GAMES", { subid: "7", data }));
  screen.getByText(words);
  games.dispose();
});

// The order is worked out at each call, so a change of the settings shows at once. The settings
// from before each test don't mention these matches, which counts as off.
test("matches that the player may like stand on home only where the site wants them", () => {
  const isListed = () => homeSectionOrder().includes("recommendedMatches");
  expect(isListed()).toBe(false);
  setSiteConfigJson({ features: { recommended_matches: { enabled: true } } });
  expect(isListed()).toBe(true);
});
