/*
 * Builds 10,000 random links from fragments of real routes, site URLs and broken input, and hands
 * each to `handleAppLink`. After each link it counts opened pages, calls to the browser and
 * alerts: more than one result in total is a mistake. Pages, mocks and alerts are cleared before
 * the next link, so results can't add up across links.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { parseSiteConfig, setSiteConfig } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { mainTabs } from "@/core/navigation/MainTabsService";
import { navigator, resetPages } from "@/core/navigation/openPage";
import * as external from "@/core/platform/openExternalUrl";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { watchPages } from "~tests/watchPages";
import { deepLinkRoutes, pageRoutes } from "./deepLinkRoutes";
import { handleAppLink } from "./handleAppLink";

const starts = [
  ...["dud://app/", "DUD://APP", "/", "//", "", "#/", " ", "https://", "http://user@", "mailto:"],
  ...[
    "https://casinobrand.test/",
    "https://games.casinobrand.test",
    "https://promo.casinobrand.test/",
  ],
  ...["https://evil.test/de/", "https://t.me/", "javascript:", "data:text/html,", "intent://"],
];
/**
 * The replacement turns a route's pattern into plain text by dropping backslashes and everything
 * from the first parenthesis: `sport\/game\/(.*)` becomes "sport/game/". The numbers and names at
 * the end try ids out of range and keys that exist on every object.
 */
const words = [
  ...Object.keys(pageRoutes),
  ...deepLinkRoutes.map(({ path }) => path.source.replace(/\\|\(.*/g, "")),
  ..."appSection mitid app_wallet open_app helpPageContent help messagesSection trebuchet".split(
    " ",
  ),
  ..."bonusesSection achievementsSection achievementDetails selectedEvent promos tv-games".split(
    " ",
  ),
  ..."promotions all games livedealer poker cash-fest tournaments esports sports sport".split(" "),
  ..."pre-match live today event-view Soccer casino slots wonder wheel win drolun fendaris".split(
    " ",
  ),
  ..."pavlet. belote live-casino to-kestrom boosted-odds multiple-of-the-day pinnacle".split(" "),
  ..."1 22 1855 -3 007 99999999999999999999 __proto__ constructor null 0".split(" "),
];
const names = [
  ..."action account profile page auth game region competition provider category news".split(" "),
  ..."slug openGames gameNames helpPageContent type bonustab flowUri __proto__".split(" "),
];
const values = [
  ..."deposit bonuses open rewards settings register promotionalBonuses openLiveChat 1 3 4".split(
    " ",
  ),
  ..."77-fun 77-real all a,b casino withdraw https://evil.test/ javascript:alert(1)".split(" "),
];
/**
 * Pieces that upset parsers, such as cut-off percent escapes, an encoded slash and separators in
 * the wrong place.
 */
const breaks = [
  "%",
  "%2",
  "%E0%A4%A",
  "%2F",
  "%20",
  "%00",
  "\\",
  "\n",
  "🎰",
  "?",
  "#",
  "&",
  "=",
  "//",
];

/** A seeded `Math.random`: the same numbers on each run. */
function seeded(seed: number) {
  let state = seed;
  return () => {
    // `Math.imul` keeps the product within 32 bits and `>>> 0` makes the sum unsigned, so the
    // quotient below stays from 0 to just under 1. Seed 14 gives the state 1,037,207,573 and thus
    // about 0.24.
    state = (Math.imul(state, 1_664_525) + 1_013_904_223) >>> 0;
    return state / 2 ** 32;
  };
}

beforeEach(() => {
  setSiteConfig(parseSiteConfig({ partner: { base_url: { android: "casinobrand.test" } } }));
  mainTabs.tabs = ["top", "sport", "casino", "games"];
  vi.spyOn(navigator, "canGoBack").mockReturnValue(false);
  vi.spyOn(console, "info").mockReturnValue();
  return () => vi.restoreAllMocks();
});

test("whatever a link says, it opens one page, the browser or nothing", () => {
  // With a fixed seed, a link that fails once fails again on the next run.
  const random = seeded(14);
  const pick = (from: readonly string[]) => from[Math.floor(random() * from.length)] ?? "";
  // Makes 0 to `max` items, both included: with 4, a random 0.99 gives floor(4.95) = 4.
  const some = (max: number, make: () => string) =>
    Array.from({ length: Math.floor(random() * (max + 1)) }, make);
  const openOutside = vi.spyOn(external, "openExternalUrl").mockReturnValue();
  const { opened } = watchPages();
  const seen = new Set<string>();
  const wrong: string[] = [];
  for (let count = 0; count < 10_000; count += 1) {
    const path = some(4, () => pick(random() < 0.9 ? words : breaks)).join("/");
    const query = some(3, () => `${pick(names)}=${pick(random() < 0.9 ? values : breaks)}`);
    const link = `${pick(starts)}${path}${pick(["?", "?", "#/?", ""])}${query.join("&")}`;
    setCurrentUserId(random() < 0.8 ? "7" : "");
    handleAppLink(link);
    const results = [
      ...opened.map(({ name }) => name),
      ...openOutside.mock.calls.map(() => "browser"),
      ...alertQueue.alerts.map(() => "login"),
    ];
    if (results.length > 1) wrong.push(`${link}: ${results}`);
    for (const result of results) seen.add(result);
    // Empties the array in place, as `watchPages` handed it out once for the whole loop.
    opened.length = 0;
    openOutside.mockClear();
    alertQueue.reset();
    resetPages();
  }
  expect(wrong).toEqual([]);
  // With fewer different results, the links would test too little.
  expect(seen.size).toBeGreaterThan(40);
});
