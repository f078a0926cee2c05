/*
 * Renders a single game card with fakes for the backend, the phone and the insights, and checks
 * its scores, star, badges and price labels. Each test gets fresh fakes; `show` puts a game into a
 * store and renders its card with the controllers around it. The site's configuration and the
 * user's id are set globally instead, so a test sets them before `show` if the first render
 * depends on them.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { beforeEach, expect, test } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { SportTreeStore } from "@/core/sport/SportTreeStore";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakeInsights } from "~tests/FakeInsights";
import { FakePhone } from "~tests/FakePhone";
import { gameCardControllers } from "~tests/gameCardControllers";
import { renderWith } from "~tests/renderWith";
import { watchPages } from "~tests/watchPages";
import { GameCard } from "./GameCard";

let backend: FakeBackend;
let session: UserSessionController;
let insights: FakeInsights;

beforeEach(() => {
  backend = new FakeBackend();
  const { preferences, secureStore } = new FakePhone();
  session = new UserSessionController(backend, preferences, secureStore);
  insights = new FakeInsights();
});

/**
 * What a test can vary about the game; `show` fills in the rest.
 */
interface Game {
  readonly sport?: number;
  readonly rival?: string;
  /** In seconds from now. */
  readonly startsIn?: number;
}

/**
 * Renders game 7 of competition 5, with one market whose prices are all 1.5. Unless told
 * otherwise, the game began a minute ago and stands at 3:1.
 */
function show(
  type = "P1P2",
  outcomes = ["P1", "P2"],
  { sport = 1, rival = "Owls", startsIn = -60 }: Game = {},
) {
  const store = new SportTreeStore();
  // Keyed by position and not by type, because a type can occur twice, as in ["Winner", "Winner"].
  // The position also gives the name: "Team 0", "Team 1".
  const event = Object.fromEntries(
    outcomes.map((type, id) => [id, { id, order: id, type, name: `Team ${id}`, price: 1.5 }]),
  );
  const market = { 9: { id: 9, type, display_key: "WINNER", event } };
  const teams = { team1_name: "Kites", team2_name: rival };
  const info = { score1: "3", score2: "1" };
  const start_ts = Date.now() / 1000 + startsIn;
  // The text begins with the same 3:1 as `info`; the card should show only its "(2:0)".
  const details = { info, text_info: "3:1 (2:0)", is_stat_available: true };
  const game = { 7: { id: 7, start_ts, ...teams, ...details, market } };
  const competition = { 5: { id: 5, cloud_available: true, game } };
  store.replaceAll({
    sport: {
      [sport]: { id: sport, region: { 1: { id: 1, competition } } },
    },
  });
  return renderWith(
    [insights, ...gameCardControllers(backend), session],
    <GameCard game={store.find(7)!} headMarketFilter="winner" source="live" />,
  );
}

// The game belongs to competition 5, so hiding the scores of competition 6 leaves it as it is,
// even for a guest.
test.each([
  { competition: 5, isLoggedIn: false, score: "-" },
  { competition: 5, isLoggedIn: true, score: "3" },
  { competition: 6, isLoggedIn: false, score: "3" },
])("a score that the site keeps from guests: $score", ({ competition, isLoggedIn, score }) => {
  const hidden_score_competitions = { enabled: true, competitions: [competition] };
  setSiteConfigJson({ betting_options: { hidden_score_competitions } });
  setCurrentUserId(isLoggedIn ? "7" : "");
  show();
  // A hidden score is a dash for each of the two teams. A visible 3 appears once, as the other
  // team has 1.
  expect(screen.getAllByText(score)).toHaveLength(score === "-" ? 2 : 1);
  // The text doesn't repeat the score.
  expect(screen.queryAllByText("(2:0)")).toHaveLength(score === "-" ? 0 : 1);
});

test.each([
  { startsIn: 60, scores: 0 },
  { startsIn: -60, scores: 2 },
])("cricket counts from 0, but not before the game begins: $startsIn", ({ startsIn, scores }) => {
  // Once the game has begun, each side is expected to show 0, despite the 3:1 in `info`.
  show("P1P2", ["P1", "P2"], { sport: 19, startsIn });
  expect(screen.queryAllByText("0")).toHaveLength(scores);
});

test("a star is for players", () => {
  show();
  const star = screen.getByRole("button", { name: "FAVORITES.STAR" });
  const isPicked = () => star.getAttribute("aria-pressed");
  fireEvent.click(star);
  // A guest's tap leaves the star unpicked and queues an alert instead.
  expect([isPicked(), alertQueue.alerts.length]).toEqual(["false", 1]);
  setCurrentUserId("7");
  // The card isn't rendered anew by the test: the same star has to take the login into account.
  fireEvent.click(star);
  expect(isPicked()).toBe("true");
});

test("a card says what else there is to the game, and leads to the statistics", () => {
  const dud_insight = { enabled: true };
  setSiteConfigJson({
    partner: { base_url: { android: "site.test" } },
    features: { dud_insight, dud_cloud: { enabled: true }, statistics: { enabled: true } },
  });
  const pages = watchPages();
  show();
  screen.getByTestId("GameCardStatRow_dudCloudIcon");
  // Switching the feature on isn't enough: the hint appears only after the insights have named
  // this game.
  expect(screen.queryByTestId("GameCardStatRow_hint")).toBeNull();
  act(() => insights.tell(7));
  screen.getByTestId("GameCardStatRow_hint");
  fireEvent.click(screen.getByRole("button", { name: "STATISTIC.TITLE" }));
  // The address has to carry the game's id, 7.
  expect(pages.opened).toMatchObject([
    { name: "AppWebPage", arguments: { url: expect.stringContaining("redirect/7") } },
  ]);
});

test.each([
  ["a race", { sport: 31 }],
  ["a bet on a whole competition", { rival: "" }],
])("%s has no star: favourites wouldn't show it", (_what, game) => {
  show("Winner", ["Winner"], game);
  expect(screen.queryByRole("button", { name: "FAVORITES.STAR" })).toBeNull();
});

// P1 and P2 become 1 and 2, and X stays X; where the type doesn't tell the outcomes apart, the
// label is the outcome's name.
test.each([
  { type: "P1P2", outcomes: ["P1", "P2"], labels: ["1", "2"] },
  { type: "P1XP2", outcomes: ["P1", "X"], labels: ["1", "X"] },
  { type: "Winner", outcomes: ["Winner", "Winner"], labels: ["Team 0", "Team 1"] },
])("each price says for whom it is: $labels", ({ type, outcomes, labels }) => {
  show(type, outcomes);
  // Prices have two decimals, so 1.5 reads 1.50. Searching for it leaves out the card's other
  // buttons, such as the star.
  const prices = screen.getAllByRole("button", { name: /1\.50/ });
  // Without the price, only the label remains of a button's text.
  expect(prices.map(({ textContent }) => textContent?.replace("1.50", ""))).toEqual(labels);
});
