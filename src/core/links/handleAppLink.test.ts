/*
 * Follows links through `handleAppLink` and compares what opens with the expected pages, browser
 * calls or tab. `beforeEach` prepares a logged-in player, a partner site and five tabs; tests that
 * need a guest, other tabs or another app id change that afterwards. Alerts aren't part of what
 * `follow` returns, so tests about the login look into `alertQueue` themselves.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { parseSiteConfig, setSiteConfig } from "@/core/config/siteConfig";
import { webPlaces } from "@/core/config/webPlaces";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { mainTabs } from "@/core/navigation/MainTabsService";
import { navigationValues } from "@/core/navigation/navigationValues";
import { navigator } from "@/core/navigation/openPage";
import * as app from "@/core/platform/appId";
import * as external from "@/core/platform/openExternalUrl";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { setIsBonusAllowed } from "@/core/session/isBonusAllowed";
import { watchPages } from "~tests/watchPages";
import { handleAppLink } from "./handleAppLink";
import { setPaymentReturn } from "./handlePaymentReturnLink";

const openOutside = vi.fn();

/**
 * Follows a link from the first page. Returns the opened pages with their arguments, or else the
 * selected tab.
 */
function follow(link: string) {
  const { opened } = watchPages();
  openOutside.mockClear();
  // Starts on a tab that the links here don't lead to. If it's still selected afterwards, no tab
  // was chosen.
  mainTabs.current = "coupon";
  handleAppLink(link);
  // The tab counts only if no page opened: a link that selects a tab and opens a page as well
  // yields just the page.
  return [
    ...opened.map(({ name, arguments: given }) => [name, given]),
    ...openOutside.mock.calls.map(([url]) => ["browser", url]),
    ...(mainTabs.current === "coupon" || opened.length > 0 ? [] : [["tab", mainTabs.current]]),
  ];
}

beforeEach(() => {
  vi.spyOn(external, "openExternalUrl").mockImplementation(openOutside);
  // Stands for the first page, from which there is no way back.
  vi.spyOn(navigator, "canGoBack").mockReturnValue(false);
  const partner = { base_url: { android: "casinobrand.test" } };
  setSiteConfig(parseSiteConfig({ partner, casino: { enabled: true } }));
  mainTabs.tabs = ["top", "coupon", "sport", "casino", "games"];
  setCurrentUserId("7");
  return () => vi.restoreAllMocks();
});

const site = "https://www.casinobrand.test";
const place = "deeplink";
const slots = [["tab", "casino"]];

// Each row has a link and what `follow` returns for it. The same path can differ by origin: in the
// app's own link, `casino/slots/` from `pageRoutes` wins over the provider's route, so only the
// tab opens, while the link to the site opens the provider's games. Order matters too:
// `competition/1855/2/3` matches the route for 1855 first, but in 18550 neither a slash nor the
// end follows 1855, so the general route reads it as the sport's id. A game without a title, as in
// `casino/game/123`, opens nothing.
test.each([
  // Links of the app, and links to the same pages on the partner's site
  ["dud://app/results/", [["ResultsMatchesPage"]]],
  ["results", [["ResultsMatchesPage"]]],
  ["/results/", [["ResultsMatchesPage"]]],
  ["//results/", []],
  [`HTTPS://mirror.test/#/results/`, [["ResultsMatchesPage"]]],
  ["dud://app/top/", [["tab", "top"]]],
  ["dud://app/casino/slots/provider/7/Name", slots],
  [
    `${site}/en/casino/slots/provider/7/Name`,
    [["CasinoGamesPage", { lobby: "slots", providers: ["7"], title: "Name" }]],
  ],
  [`${site}/casino/slots?provider=7`, [["CasinoGamesPage", { lobby: "slots", providers: ["7"] }]]],
  [
    `${site}/casino/slots?openGames=77-fun`,
    [["CasinoGamePage", { gameId: "77", title: "", mode: "fun", isOfCasino: true }]],
  ],
  [`${site}/casino/live/?provider=7`, [["CasinoGamesPage", { lobby: "live", providers: ["7"] }]]],
  [`${site}/tournaments/casino/71`, [["TournamentDetailsPage", { tournamentId: 71, place }]]],
  [`${site}/wallet/deposit/card`, [["WalletPage", { tab: "deposit", balance: "sport" }]]],
  [`${site}/en/sport/game/42?from=mail`, [["GamePage", { gameId: 42 }]]],
  [`${site}/en/sport/game/abc`, []],
  [`${site}/en/sport/competition/1855/2/3`, [["LeagueCentrePage"]]],
  [
    `${site}/en/sport/competition/18550/2/3`,
    [["CompetitionPage", { sportId: 18550, regionId: 2, competitionId: 3 }]],
  ],
  [`${site}/en/casino/game/123`, []],
  [
    `${site}/en/casino/game/5/Big%20Win%C3%A9`,
    [["CasinoGamePage", { gameId: "5", title: "Big Winé", mode: "real", isOfCasino: true }]],
  ],
  [`${site}/en/promotion/9`, [["PromotionDetailsPage", { promotionId: 9 }]]],
  [`${site}/en/information/terms`, [["InformationPage", { slug: "terms" }]]],
  [
    "virtual-sports?provider=golden",
    [["VirtualSportsPage", { gameKey: "golden", title: "GOLDEN" }]],
  ],
  ["virtual-sports/home", [["VirtualSportsPage", {}]]],

  // Links that only `linkRules` recognise
  [`${site}/contact`, [["browser", `${site}/contact`]]],
  ["/contact", [["browser", `${site}/contact`]]],
  [`${site}/casino?game=5&category=2`, [["CasinoGamePage", { catalogId: "5", place }]]],
  [`${site}/en/casino/2/345`, [["CasinoGamePage", { catalogId: "345", place }]]],
  [
    `${site}/en/casino/slots?provider=a,b`,
    [["CasinoGamesPage", { lobby: "slots", providers: ["a", "b"] }]],
  ],
  ...["brassgames", "pokerhouse", "openGames"].map((provider): [string, [string, unknown][]] => [
    `${site}/#/casino/slots?provider=${provider}`,
    [["CasinoGamesPage", { lobby: "slots", providers: [provider] }]],
  ]),
  [`${site}/casino/slots?provider=a&next=poker`, [["PokerPage"]]],
  [`${site}/en/live-casino/12/345`, [["CasinoGamePage", { catalogId: "345", place }]]],
  [`https://games.casinobrand.test/?game=g-77`, [["CasinoGamePage", { catalogId: "77", place }]]],
  [
    "?openGames=77-fun&gameNames=A+B",
    [["CasinoGamePage", { gameId: "77", title: "A B", mode: "fun", isOfCasino: true }]],
  ],
  ["https://pavlet.casinobrand.test/", [["MiniGamePage", { game: "pavlet" }]]],
  ["https://promo.casinobrand.test/casino", [["browser", "https://promo.casinobrand.test/casino"]]],
  ["https://t.me/casino", [["browser", "https://t.me/casino"]]],
  ["https://t.me/cash-fest", [["PokerPage"]]],
  [`${site}/selectedEvent/123`, [["GamePage", { gameId: 123 }]]],
  [`${site}/#/sport/?game=15&sport=1`, [["GamePage", { gameId: 15 }]]],
  [
    `${site}/sport?competition=5`,
    [["CompetitionPage", { competitionId: 5, regionId: 0, sportId: 0 }]],
  ],
  [`${site}/en/sports/live/event-view/Soccer/11/22`, [["GamePage", { gameId: 22 }]]],
  [`${site}/en/sports/live/event-view/Soccer/11`, [["tab", "sport"]]],
  [
    `${site}/en/tournaments/casino-cup/71`,
    [["TournamentDetailsPage", { tournamentId: 71, place }]],
  ],
  [`${site}/tv-games/tournaments`, [["TournamentsPage", { place }]]],
  [`${site}/en/promotions/slots/12`, [["PromotionDetailsPage", { promotionId: 12 }]]],
  [`${site}/promotions?news=x`, []],
  [`${site}/help/deposits`, [["InformationPage", { slug: "deposits" }]]],
  ["?helpPageContent=https://evil.test/", [["browser", "https://evil.test/"]]],
  ["achievementDetails/first_bet", [["AchievementDetailsPage", { achievementKey: "first_bet" }]]],
  ["?account=bonuses&page=loyalty-points", [["LoyaltyProgramPage", { place }]]],
  ["?action=promotionalBonuses&bonustab=6", [["FreeSpinsPage"]]],
  ["?action=promotionalBonuses", []],
  ["?page=withdraw&account=balance&profile=open", [["WithdrawalPage"]]],
  ["?auth=3", [["ForgotPasswordPage"]]],
  ["?profile=open&account=profile&page=details", [["UserPage"]]],

  // Links that don't lead into the app
  ["", []],
  ["%20%20", []],
  ["nonsense", []],
  ["dud://app/nonsense", []],
  ["mailto:help@casino.test", [["browser", "mailto:help@casino.test"]]],
  ["viber://chat?number=1", [["browser", "viber://chat?number=1"]]],
])("%s", (link, pages) => {
  // Rows without arguments hold only a name, but `follow` returns pairs. `toEqual` compares the
  // lengths of arrays, so the missing `undefined` is filled in here.
  expect(follow(link)).toEqual(pages.map(([name, given]) => [name, given]));
});

test.each([
  ["?appSection=sport", "prematch"],
  ["dud://app/casino/slots/", "slots"],
  ["dud://app/casino/live/", "liveCasino"],
])("where sport and casino are two tabs each, %s leads to %s", (link, tab) => {
  // Replaces the tabs from `beforeEach`: there is no "sport" or "casino" now, so the links have to
  // find the tab that takes their place.
  mainTabs.tabs = ["top", "live", "prematch", "slots", "liveCasino"];
  expect(follow(link)).toEqual([["tab", tab]]);
});

test("games have a page where they have no tab", () => {
  mainTabs.tabs = ["top", "sport"];
  expect(follow("dud://app/more/")).toEqual([["GamesPage", undefined]]);
});

test("a link that would only bring the phone back to the app goes nowhere", () => {
  // The capital letter differs from the link's scheme on purpose: the comparison has to ignore
  // case.
  vi.spyOn(app, "appId", "get").mockReturnValue("com.Brand.app");
  expect(follow("com.brand.app://results/")).toEqual([]);
});

test("guests are asked to log in only where there is something to open", () => {
  setCurrentUserId("");
  expect(follow("dud://app/wallet/deposit/")).toEqual([]);
  expect(alertQueue.alerts).toHaveLength(1);
  // Without this reset, the alert of the deposit link would still be there for the last check,
  // which expects none.
  alertQueue.reset();
  expect(follow("dud://app/results/")).toEqual([["ResultsMatchesPage", undefined]]);
  // The route is for players, but the link lacks the game's title. `find` returns `undefined`, so
  // a login would lead nowhere and isn't asked for.
  expect(follow(`${site}/en/casino/game/123`)).toEqual([]);
  setIsBonusAllowed(false);
  expect(follow("?account=bonuses&page=casino")).toEqual([]);
  expect(alertQueue.alerts).toEqual([]);
});

test("a link to the login asks no password of players who are logged in", () => {
  // `beforeEach` has logged in a player, so an alert takes the place of the login page.
  expect(follow("dud://app/login/")).toEqual([]);
  expect(alertQueue.alerts).toHaveLength(1);
});

// The app's own link ends at `registration/` in `pageRoutes`, which passes on no query, hence the
// empty object. The link to the site reaches the route that fills in the form: it drops
// `mitid_code` and decodes `%41` to "A". In the broken `%E0%A4%A`, the two incomplete bytes become
// one replacement character and "%A" stays as text.
test.each([
  ["dud://app/registration/prefilled_with?first_name=A", {}],
  [
    `${site}/en/registration/prefilled_with?first_name=%41&mitid_code=stranger&x=%E0%A4%A`,
    { first_name: "A", x: "\uFFFD%A" },
  ],
])("%s opens the registration, but no second account", (link, prefilled) => {
  expect(follow(link)).toEqual([]);
  expect(alertQueue.alerts).toHaveLength(1);
  // The same link is followed again as a guest, to show that only the login made the difference.
  setCurrentUserId("");
  expect(follow(link)).toEqual([["RegistrationPage", { prefilled }]]);
});

test("the bank's way back leads on only to hosts that the build names", () => {
  vi.spyOn(webPlaces, "bankRegistration", "get").mockReturnValue(["bank.test"]);
  const { opened } = watchPages();
  const back = "dud://app/registration/idin-continue?flowUri=";
  // Only the first URL has both https and a host from the list. It's encoded as a whole, so that
  // its own `&b=2` stays part of `flowUri`.
  for (const url of ["https://bank.test/go?a=1&b=2", "http://bank.test/", "https://evil.test/"]) {
    handleAppLink(back + encodeURIComponent(url));
  }
  // A broken escape must neither throw nor open a page.
  handleAppLink(`${back}%E0%A4%A`);
  // The page may open a little later, so the check is repeated until it holds. The lengths must
  // match as well: a second opened page would fail it.
  return vi.waitFor(() =>
    expect(opened).toMatchObject([
      { name: "RegistrationContinuePage", arguments: { url: "https://bank.test/go?a=1&b=2" } },
    ]),
  );
});

test("a payment page's way back opens nothing: whoever knows the money judges it", () => {
  const judge = vi.fn();
  setPaymentReturn(judge);
  expect(follow("dud://app/app_wallet?status=success&paymentType=deposit")).toEqual([]);
  expect(judge).toHaveBeenCalledOnce();
  // Takes the mock out again, so that it isn't left in place for later tests.
  setPaymentReturn();
});

test("the page that held a link to a text waits until that closes", async () => {
  const { close } = watchPages();
  const works: Promise<unknown>[] = [];
  // The route for information texts hands `onBusy` the promise of the page's closing. The results
  // page below has nothing to wait for and never calls it, so one promise is collected from two
  // links.
  handleAppLink("/en/information/terms", (work) => works.push(work));
  handleAppLink("/results/", (work) => works.push(work));
  await close();
  expect(works).toHaveLength(1);
});

test("a link selects the tab that it names", () => {
  follow("/en/promotions/category/slots");
  follow("/tv-games/keno");
  follow(`${site}/en/live-casino/3`);
  follow(`${site}/en/esports/upcoming/CounterStrike`);
  follow("dud://app/tournaments/casino/");
  // The values are read in the order of the links above. Each link writes to a key of its own, so
  // none overwrites another. Depending on the key, a tab is named by a text key, a numeric id or
  // an index: `live-casino/3` gives the id 3, and `tournaments/casino/` the index 1.
  expect([
    navigationValues.read("promotionsScreenIndex"),
    navigationValues.read("tvGamesIndex"),
    navigationValues.read("casinoLiveTabBarIndex"),
    navigationValues.read("eSportIndex"),
    navigationValues.read("tournamentsScreenIndex"),
  ]).toEqual([{ key: "slots" }, { key: "keno" }, { id: 3 }, { index: 1 }, { index: 1 }]);
});
