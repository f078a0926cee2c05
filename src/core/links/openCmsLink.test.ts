/*
 * Checks where taps on CMS content lead, for guests, players and sites without a casino. `tap`
 * opens a link and returns the resulting pages or, if there are none, the messages, so that one
 * comparison covers the outcome. User, brand and config are shared state, which a test must set
 * before it taps. The last test moves the clock by hand to check the pauses between taps.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import type { CmsLinkType } from "@/core/content/CmsLinkType";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { connectOutsideServices } from "@/core/platform/outsideServices";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { setIsUserVerified } from "@/core/session/isUserVerified";
import { watchPages } from "~tests/watchPages";
import { acquireNavigationDebounce, releaseNavigationDebounce } from "./navigationDebounce";
import { openCmsLink } from "./openCmsLink";

const usualTitle = "Comet week";

beforeEach(() => setSiteConfigJson({ casino: { enabled: true } }));

/** Taps a banner. Returns the opened pages, or else the toasts and alerts. */
function tap(hrefType: CmsLinkType, href: string, title = usualTitle) {
  // Must come before the link is opened, so that its page is recorded.
  const { opened } = watchPages();
  openCmsLink({ title, hrefType, href }, { place: "top", media: "top" });
  if (opened.length > 0) return opened.map(({ name, arguments: given }) => [name, given]);
  // The queues aren't emptied here, so messages of an earlier tap in the same test show up again.
  return [...toastQueue.toasts.map(({ message }) => message), ...alertTitles()];
}

const alertTitles = () => alertQueue.alerts.map(({ title }) => title);
const loginAlert = ["FUATURE_UNLOGIN_BLOCKED_ALERT.TITLE"];
const gone = ["CMS.GONE"];

// "games " with its space is no known product. "constructor" is a property that plain objects
// inherit, and must not be taken for a product either.
test.each<[CmsLinkType, string, unknown]>([
  ["link", "dud://app/results/", [["ResultsMatchesPage", undefined]]],
  ["product", "tournaments", [["TournamentsPage", { place: "top", title: usualTitle }]]],
  ["product", "wonder_wheel", loginAlert],
  [
    "product",
    "wonder_wheel_world_cup",
    [["MiniGamePage", { game: "wheelCup", title: usualTitle }]],
  ],
  ["product", "games ", gone],
  ["product", "constructor", gone],
  ["game", "806666", loginAlert],
  ["game", "", gone],
])("a guest's tap on a %s to %j", (type, href, result) => {
  expect(tap(type, href)).toEqual(result);
});

test("a page that is opened without a title has its own", () => {
  // The empty title isn't passed on. `toEqual` would also accept a `title` that is `undefined`.
  expect(tap("product", "live_calendar", "")).toEqual([["LiveCalendarPage", {}]]);
});

test("a game that opens for money is counted, and some open for verified players only", () => {
  const logEvent = vi.fn();
  connectOutsideServices({ analytics: { logEvent, setUser() {} } });
  setCurrentFlavor("nalvori_am");
  setCurrentUserId("7");
  setIsUserVerified(false);
  // Without verification only this game is refused; "806666" opens below in the same state.
  expect(tap("game", "112000")).toEqual(["GAMES.VERIFY_ERROR.TITLE"]);
  const game = (gameId: string, isOfCasino: boolean) => [
    ["CasinoGamePage", { gameId, title: usualTitle, mode: "real", isOfCasino }],
  ];
  expect(tap("game", "806666")).toEqual(game("806666", true));
  const start = { game_id: "806666", place: "top", user_id: "7" };
  // Looks at the latest event and only at these fields, so further events and fields don't matter.
  expect(logEvent.mock.lastCall).toEqual(["casino_play_real", expect.objectContaining(start)]);
  setIsUserVerified(true);
  expect(tap("game", "112000")).toEqual(game("112000", false));
});

test("where the casino is switched off for a player, only what is no part of it opens", () => {
  setCurrentUserId("7");
  setSiteConfigJson({});
  // The array runs the tap first, then the reset, and `[0]` keeps the result of the tap. Without
  // the reset, the toast for "806666" would still be in the queue when the last tap of this test
  // reads it.
  const links = ["806666", "112000", "10"].map((id) => [tap("game", id), toastQueue.reset()][0]);
  const tvGame = tap("link", "dud://app/tv-games?openGames=77-real");
  const open = [["CasinoGamePage", expect.objectContaining({ mode: "real" })]];
  expect([...links, tvGame]).toEqual([gone, open, open, open]);
  expect(tap("link", "dud://app/casino/slots?openGames=77-real")).toEqual(gone);
  // Games opened for fun need `isOfCasino`, too, since players can switch to real money there.
  const forFun = ["casino/slots", "tv-games"].map((path) =>
    tap("link", `dud://app/${path}?openGames=77-fun`),
  );
  // In the order of the paths above: true for "casino/slots", false for "tv-games".
  expect(forFun).toEqual(
    [true, false].map((isOfCasino) => [
      ["CasinoGamePage", { gameId: "77", title: "", mode: "fun", isOfCasino }],
    ]),
  );
});

test("a burst of taps counts once; a tap that isn't released blocks others for three seconds at most", () => {
  const tryAfter = (ms: number) => {
    vi.advanceTimersByTime(ms);
    return acquireNavigationDebounce();
  };
  // Three seconds are enough to end a hold and a pause left by earlier tests.
  expect(tryAfter(3000)).toBe(true);
  releaseNavigationDebounce();
  // Released, but the pause of 500 ms counts from the start of the last accepted tap: 499 is too
  // early, 499 + 1 is enough.
  expect([tryAfter(499), tryAfter(1)]).toEqual([false, true]);
  // This time nothing is released. At 2999 ms the hold still blocks; at 3000 its timer ends it,
  // and the tap is accepted.
  expect([tryAfter(2999), tryAfter(1)]).toEqual([false, true]);
  // Ends the hold of the last accepted tap, so that it doesn't outlast the test.
  releaseNavigationDebounce();
});
