/*
 * Tests the whole page of a game, rendered with its controllers on a fake backend. Before each
 * test the page is rendered and the id of its request is kept; the test then decides what comes
 * back, through `answer` for a first load, `refuse` for a failure and `push` for later changes.
 * Updates go to the subscription "5" that the answer opens, so a push needs an answer before it.
 * Wherever a test needs features of the site or the partner, it sets their configuration itself.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import * as analytics from "@/core/analytics/logAnalyticsEvent";
import { defaultPartnerConfig, setPartnerConfig } from "@/core/backend/PartnerConfig";
import type { JsonObject } from "@/core/backend/protocol";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { defaultTheme } from "@/core/theme/allThemes";
import { AppThemeProvider } from "@/core/theme/useAppTheme";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { BetslipController } from "@/features/betslip/BetslipController";
import { DudBuilderController } from "@/features/betslip/builder/DudBuilderController";
import { NotificationSubscriptionsController } from "@/features/notices/bell/NotificationSubscriptionsController";
import { GameSubscriptionController } from "@/features/sport/event/GameSubscriptionController";
import { PinnedMarketsState } from "@/features/sport/event/PinnedMarketsState";
import { emptyRaceInfo } from "@/features/sport/event/RaceInfoModel";
import { PartnerStreamsController } from "@/features/sport/event/video/PartnerStreamsController";
import { BoostedSelectionsController } from "@/features/sport/featured/BoostedSelectionsController";
import { FavoritesController } from "@/features/stars/FavoritesController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakeInsights } from "~tests/FakeInsights";
import { FakePhone } from "~tests/FakePhone";
import { mockLayout } from "~tests/mockLayout";
import { renderWith } from "~tests/renderWith";
import { GamePage } from "./GamePage";

let backend: FakeBackend;
let insights: FakeInsights;
/** The id of the page's request. */
let rid: string;

/** Counts accesses to colours as a measure of renders, since every component uses some. */
let colorReads = 0;
/**
 * Passes every read on to the default theme, so the page looks as usual while it is being counted.
 */
const countingColors = new Proxy(defaultTheme.colors, {
  get(colors, role) {
    colorReads += 1;
    return Reflect.get(colors, role);
  },
});

beforeEach(() => {
  // The test DOM has no layout of its own, so sizes must be provided before the page decides which
  // markets are visible.
  mockLayout();
  backend = new FakeBackend();
  insights = new FakeInsights();
  const { preferences, secureStore } = new FakePhone();
  const pinned = new PinnedMarketsState(preferences);
  const noInfo = async () => emptyRaceInfo;
  const session = new UserSessionController(backend, preferences, secureStore);
  const betslip = new BetslipController(backend, session);
  renderWith(
    [
      new GameSubscriptionController(backend, preferences, pinned, noInfo),
      betslip,
      new DudBuilderController(backend, betslip),
      new BoostedSelectionsController(backend),
      new FavoritesController(preferences),
      new NotificationSubscriptionsController(backend, session),
      new PartnerStreamsController(backend),
      insights,
      session,
    ],
    <AppThemeProvider value={countingColors}>
      <GamePage name="GamePage" arguments={{ gameId: 7 }} close={() => undefined} />
    </AppThemeProvider>,
  );
  // Rendering sends the request, so the id can't be read earlier. Other controllers may send
  // commands too, hence the search for the last "get". Tests use this id again after a retry and
  // after a reconnect.
  rid = backend.sent.findLast(({ command }) => command === "get")?.rid ?? "";
});

afterEach(() => vi.restoreAllMocks());

/** A game in a sport that isn't in the catalogue. */
const sport = (fields: JsonObject, game: JsonObject): JsonObject => ({
  sport: { 999: { ...fields, region: { 2: { competition: { 3: { game: { 7: game } } } } } } },
});

/**
 * Ids and prices follow from the market's id: market 2 has outcome 20 at 1.02 and outcome 21 at
 * 2.02, so no two markets share an outcome.
 */
const market = (id: number): JsonObject => ({
  id,
  group_id: 1,
  name: `Market ${id}`,
  market_type: `Type ${id}`,
  order: id,
  event: {
    [id * 10]: { id: id * 10, name: "Over", price: 1 + id / 100 },
    [id * 10 + 1]: { id: id * 10 + 1, name: "Under", price: 2 + id / 100 },
  },
});

function answer(marketsCount: number) {
  const markets = Array.from({ length: marketsCount }, (_, index) => market(index + 1));
  const game = { id: 7, market: Object.fromEntries(markets.map((one) => [one.id, one])) };
  const data = sport({ id: 999 }, game);
  act(() => backend.answer(rid, { subid: "5", data }));
}

/**
 * Wraps the changed fields of the game in the same path as the answer, with no fields for the
 * sport itself.
 */
const push = (news: JsonObject) => act(() => backend.push("5", sport({}, news)));
const refuse = () => act(() => backend.refuse(rid));

test("of 200 markets only visible ones render; a price change re-renders only itself", () => {
  answer(200);
  expect(screen.queryByText("Market 150")).toBeNull();
  // Includes the empty page and the load of all markets. The lower bound of 100 shows that the
  // counter works at all, and the upper bound of 6 leaves room for little more than one price.
  const whole = colorReads;
  colorReads = 0;
  push({ market: { 2: { event: { 20: { price: 5.5 } } } } });
  expect(screen.getByText("5.50")).toBeTruthy();
  expect(whole).toBeGreaterThan(100);
  expect(colorReads).toBeLessThan(6);
});

test("a game that failed to load can be retried, one that is over leads to others", () => {
  refuse();
  expect(screen.getByText("GAME_VIEW.ERROR_TITLE")).toBeTruthy();
  fireEvent.click(screen.getByRole("button", { name: "GAME_VIEW.RETRY" }));
  // An answer without the game means that it is over, unlike a refusal, which can be retried.
  act(() => backend.answer(rid, { subid: "5", data: {} }));
  expect(screen.getByText("GAME_VIEW.EVENT_OVER_TITLE")).toBeTruthy();
});

test("a game with hints is tracked once, however often they arrive", () => {
  // Replaces the real logging, so nothing is sent, and records the calls.
  const count = vi.spyOn(analytics, "logAnalyticsEvent").mockReturnValue();
  setSiteConfigJson({ features: { dud_insight: { enabled: true } } });
  answer(1);
  // Hints come, go and come back. The comparison of all calls then allows neither a second event
  // nor a different one.
  for (const ids of [[], [7], [], [7]]) act(() => insights.tell(...ids));
  expect(count.mock.calls).toEqual([["match_open_spirex_dud"]]);
});

test("a search outlasts a goal, for which all markets go and come back", () => {
  answer(2);
  fireEvent.click(screen.getByRole("button", { name: "SEARCH.MARKET.OPEN" }));
  const field = screen.getByRole("textbox");
  fireEvent.change(field, { target: { value: "market 2" } });
  // `null` removes all markets at once, while the game itself stays.
  push({ market: null });
  expect(screen.getByText("GAME_VIEW.BETS_SUSPENDED_TITLE")).toBeTruthy();
  push({ market: { 1: market(1), 2: market(2) } });
  // The very same element, so the field wasn't built anew and the player can go on typing.
  expect(screen.getByRole("textbox")).toBe(field);
  expect(screen.queryByRole("button", { name: "Market 1" })).toBeNull();
});

test("a search is still open when the game comes back, without the keyboard", () => {
  answer(2);
  fireEvent.click(screen.getByRole("button", { name: "SEARCH.MARKET.OPEN" }));
  expect(document.activeElement).toBe(screen.getByRole("textbox"));
  fireEvent.change(screen.getByRole("textbox"), { target: { value: "market 2" } });
  // This update names the sport without the game, and the field disappears with the page's
  // content. The text has to outlive it, since the field that returns is a new one.
  act(() => backend.push("5", { sport: { 999: {} } }));
  expect(screen.queryByRole("textbox")).toBeNull();
  push({ text_info: "" });
  // The new field must not take the focus, which would open the keyboard unasked.
  expect(screen.getByDisplayValue("market 2")).not.toBe(document.activeElement);
  expect(screen.queryByRole("button", { name: "Market 1" })).toBeNull();
});

test("an empty tab blames the bet builder only where that leaves out the markets", () => {
  const on = { enabled: true };
  const betting_modes = { dud_builder: { native_allowed: on } };
  setSiteConfigJson({ betting_options: { betting_modes }, features: { reze_markets: on } });
  setPartnerConfig({ ...defaultPartnerConfig, dudBuilderIhEnabled: true });
  // Gives the second market a group of its own, and thereby a tab.
  const reze = { ...market(2), group_id: 3942342385, group_name: "Reze" };
  const game = { 7: { id: 7, market: { 1: market(1), 2: reze } } };
  const football = { id: 1, region: { 2: { competition: { 3: { game } } } } };
  act(() => backend.answer(rid, { subid: "5", data: { sport: { 1: football } } }));
  fireEvent.click(screen.getByRole("tab", { name: "Reze" }));
  screen.getByText("GAME_VIEW.NO_MARKETS_TEXT");
  // Turns on the bet builder. The text then gives the other reason, and the tab is no longer
  // offered.
  fireEvent.click(screen.getByRole("switch"));
  screen.getByText("GAME_VIEW.NOT_COMBINABLE_TEXT");
  expect(screen.queryByRole("tab", { name: "Reze" })).toBeNull();
});

test("a raised price is marked with the one before it, for as long as it's raised", () => {
  setSiteConfigJson({ betting_options: { boosted_odds: { previous_odd: { enabled: true } } } });
  // The price expected here isn't the last one that the backend sent: outcome 10 stood at 1.01
  // before it rose to 2.25.
  const former = () => screen.queryByText("2.00") !== null;
  // A boost of this type counts only during a live game, so nothing is marked until the push of
  // `is_live`.
  const onlyLive = 1;
  answer(1);
  push({ market: { 1: { event: { 10: { price: 2.25 } } } } });
  act(() =>
    backend.answer("GET_BOOSTED_SELECTIONS", { details: { 7: [{ Id: 10, BoostType: onlyLive }] } }),
  );
  expect(former()).toBe(false);
  push({ is_live: 1 });
  expect(former()).toBe(true);
});

test("a swipe across the markets leads to the next tab, and back", () => {
  const swipe = (way: number) => {
    // Looked up again for each swipe, because changing the tab can replace the element.
    const target = screen.getByText("Market 1");
    const touch = (pageX: number) => ({ identifier: 0, target, pageX, pageY: 0 });
    const send = (type: "touchStart" | "touchMove" | "touchEnd", pageX: number) => {
      // About one frame between two events, so the gesture has a duration and a speed.
      vi.advanceTimersByTime(16);
      const changedTouches = [touch(pageX)];
      // A lifted finger is still among the changed touches, but no longer among those on the
      // screen.
      fireEvent[type](target, {
        changedTouches,
        touches: type === "touchEnd" ? [] : changedTouches,
      });
    };
    send("touchStart", 200);
    // A swipe of -150 goes from 200 through 170, 110 and 50.
    for (const part of [0.2, 0.6, 1]) send("touchMove", 200 + part * way);
    send("touchEnd", 200 + way);
    return screen.getByRole("tab", { selected: true }).textContent;
  };
  answer(1);
  // The swipes build on each other. The first leads to the second tab, the next finds no further
  // tab and stays, the third leads back, and the last one, with 40, is too short to count.
  expect([-150, -150, 150, -40].map(swipe)).toEqual([
    "SPORT.OTHER_GROUP",
    "SPORT.OTHER_GROUP",
    "SPORT.LINE_GAMES_HEAD.ALL_MARKETS",
    "SPORT.LINE_GAMES_HEAD.ALL_MARKETS",
  ]);
  // Lets whatever the swipes still have scheduled run out before the test ends.
  vi.advanceTimersByTime(1000);
});

test("prices that can't be picked stay where they are, and the page says why", () => {
  const locked = () => screen.queryAllByRole("button", { name: "ODDS.LOCKED" }).length;
  answer(2);
  expect(locked()).toBe(0);
  push({ is_blocked: 1 });
  // Two markets with two outcomes each make four prices, all of them still shown.
  expect(locked()).toBe(4);
  expect(screen.getByText("GAME_VIEW.BETS_SUSPENDED_TITLE")).toBeTruthy();
  // The game is still blocked, but the more specific reason takes over the title.
  push({ info: { horse_xml: { Status: "Off" } } });
  expect(screen.getByText("GAME_VIEW.RACE_OFF_TITLE")).toBeTruthy();
  push({ is_blocked: 0 });
  // The block alone locks the prices: the race's status is still "Off" here.
  expect(locked()).toBe(0);
  act(() => backend.reconnect());
  // The connection is back but the game isn't, so the old prices stay visible, locked and marked
  // as outdated.
  refuse();
  expect(locked()).toBe(4);
  expect(screen.getByText("GAME_VIEW.OUTDATED_TITLE")).toBeTruthy();
});
