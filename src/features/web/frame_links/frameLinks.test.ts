/*
 * Runs tables of addresses through the policies for games, partner's pages, new windows and poker
 * tables, and compares the outcome with a short text. `follow` builds that text from a recording
 * frame and from the links and pages that were opened: "loads" means that the frame keeps the
 * link, "nothing" that it was blocked without any effect. `beforeEach` logs a player in and puts
 * the partner's hosts under brand.test.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { parseSiteConfig, setSiteConfig } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { depositSentinelUrl, exitSentinelUrl } from "@/core/links/gameSentinels";
import * as appLinks from "@/core/links/handleAppLink";
import * as tabs from "@/core/navigation/mainTabOpeners";
import * as outside from "@/core/platform/openExternalUrl";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { watchPages } from "~tests/watchPages";
import type { FrameHost, FramePolicy } from "./FrameHost";
import { appRule, casinoGameRule, deadLinkRule, depositRule, homeRule } from "./frameLinkRules";
import { handleGameFrameNavigation } from "./handleGameFrameNavigation";
import { handlePokerFrameNavigation } from "./handlePokerFrameNavigation";
import { handleCustomWebViewNavigation, handleCustomWebViewNewWindow } from "./siteFrameLinks";

/** Follows a link in a frame. Returns all that it has led to, in the order in which it happened. */
function follow(address: string, policy: FramePolicy): string {
  const seen: string[] = [];
  const { opened } = watchPages();
  vi.spyOn(appLinks, "handleAppLink").mockImplementation((link) => void seen.push(`link ${link}`));
  vi.spyOn(outside, "openExternalUrl").mockImplementation((url) => void seen.push(`out ${url}`));
  const frame: FrameHost = {
    place: "test",
    runIfVisible: (request) => request(),
    close: () => seen.push("close"),
    reload: () => seen.push("reload"),
    goBack: () => seen.push("back"),
  };
  const loads = policy(address, frame);
  // Pages come last in the text, whatever the order of the calls. A game's deposit asks for the
  // page before it calls `goBack`, but reads "back, DepositPage".
  const pages = opened.map(({ name, arguments: given }) => `${name} ${JSON.stringify(given)}`);
  return [...(loads ? ["loads"] : []), ...seen, ...pages].join(", ") || "nothing";
}

beforeEach(() => {
  // Drops the spies of the case before. The test of pages behind "#" counts the calls of
  // `openSportPrematchTab`, which must start at zero.
  vi.restoreAllMocks();
  const partner = { base_url: { android: "brand.test" } };
  setSiteConfig(parseSiteConfig({ partner, casino: { enabled: true } }));
  setCurrentUserId("1");
});

const deposit = 'back, DepositPage {"balance":"casino"}';

// Reserved hosts count with any path or query. "=deposit" must be in lower case here, while the
// exits under "gotohome" ignore the case but must match as a whole: `?ID` closes the game, `?id=7`
// loads. Of a video's parameters, `v` stays and `t` is dropped. The frame has no `playForReal`, so
// the link for real play simply loads.
test.each([
  [depositSentinelUrl, deposit],
  [`${depositSentinelUrl}/any?x=1`, deposit],
  ["https://game.test/?page=deposit", deposit],
  ["https://game.test/?page=DEPOSIT", "loads"],
  [exitSentinelUrl, "close"],
  ["https://www.brand.test/", "close"],
  ["https://www.brand.test/sport", "loads"],
  ["https://games.brand.test/undefined", "close"],
  ["https://GAMES.brand.test/GoToHome?ID", "close"],
  ["https://games.brand.test/gotohome?id=exit.rivolo.invalid", "close"],
  ["https://games.brand.test/gotohome?id=7", "loads"],
  ["http://games.brand.test:8002/gotohome", "close"],
  ["https://x.test/promotions/slots/17", 'close, PromotionDetailsPage {"promotionId":17}'],
  ["https://x.test/promotions/slots/new", "loads"],
  ["https://x.test/?account=rewards&page=rewards", 'close, NftRewardsPage {"place":"test"}'],
  ["vnd.youtube://m.youtube.com/watch?v=1&t=9", "out https://m.youtube.com/watch?v=1"],
  ["https://game.test/?next=m.youtube.com", "loads"],
  ["https://real.rivolo.invalid/", "loads"],
  ["", "nothing"],
])("a game that goes to %j: %s", (address, outcome) => {
  expect(follow(address, handleGameFrameNavigation)).toBe(outcome);
});

test("a guest's request for a deposit begins with a login, and the game is reloaded afterwards", async () => {
  setCurrentUserId();
  // The login holds back the deposit page, but `goBack` doesn't wait for it: the frame leaves the
  // deposit link even if the guest never logs in.
  expect(follow(depositSentinelUrl, handleGameFrameNavigation)).toBe("back");
  expect(alertQueue.alerts).toHaveLength(1);

  setCurrentUserId("1");
  const pages = watchPages();
  const reload = vi.fn();
  const frame = {
    place: "",
    runIfVisible: (ask: () => void) => ask(),
    close() {},
    reload,
    goBack() {},
  };
  handleGameFrameNavigation(depositSentinelUrl, frame);
  expect(reload).not.toHaveBeenCalled();
  // Closing the deposit page lets `openPage` resolve, and only then is the frame reloaded.
  await pages.close();
  expect(reload).toHaveBeenCalledOnce();

  // Not so a poker table: its player may be in the middle of a hand.
  handlePokerFrameNavigation("https://poker.test/?x=DEPOSIT", frame);
  await pages.close();
  expect(reload).toHaveBeenCalledOnce();
});

// The page's own rules come before those for games. So "=DEPOSIT" matches in upper case and
// doesn't go back, and the partner's home is blocked where a game would close. Promotions count
// only in the path of a web address, not in a query. A games link without `gameId` matches its
// rule, which then does nothing.
test.each([
  ["https://any.test/en/Promotions/7", "link https://any.test/en/Promotions/7"],
  ["https://any.test/?next=/promotions/7", "loads"],
  ["bank://pay/promotions/7", "loads"],
  ["tel:+49301", "out tel:+49301"],
  ["https://x.test/a?page=DEPOSIT", 'DepositPage {"balance":"casino"}'],
  ["https://x.test/sport/1", "link https://x.test/sport/1"],
  [
    "https://games.brand.test/?gameId=5",
    'CasinoGamePage {"gameId":"5","title":"","mode":"real","isOfCasino":true}',
  ],
  ["https://games.brand.test/", "nothing"],
  ["https://x.test/?token=undefined", "nothing"],
  ["https://www.brand.test/", "nothing"],
  ["https://www.brand.test/help", "loads"],
  [exitSentinelUrl, "close"],
])("a partner's page that goes to %j: %s", (address, outcome) => {
  const rules = [
    depositRule("casino"),
    appRule("/sport"),
    casinoGameRule(),
    deadLinkRule,
    homeRule(),
  ];
  const policy: FramePolicy = (link, frame) => handleCustomWebViewNavigation(link, frame, rules);
  expect(follow(address, policy)).toBe(outcome);
});

// The set of shown pages must not be empty, or the part behind "#" is never read.
// "/en/#/Promotions/casino/123" becomes "/Promotions/casino/123" at the same origin, and its path
// is then checked like that of any link. "#promotions/7" lacks the slash and "/blog?next=" has the
// promotion in its query, so both load.
test.each([
  [
    "https://www.brand.test/en/#/Promotions/casino/123",
    "link https://www.brand.test/Promotions/casino/123",
  ],
  [
    "https://www.brand.test/en/help/#/information/terms?a=1",
    "link https://www.brand.test/information/terms?a=1",
  ],
  ["https://www.brand.test/#/sports/live/event-view/Soccer/11/22", "tab"],
  // What any embedded page can ask for comes first.
  ["https://www.brand.test/#/information/terms?page=deposit", deposit],
  ["https://www.brand.test/#/blog?next=/promotions/7", "loads"],
  ["https://www.brand.test/?next=/promotions/7#/blog", "loads"],
  ["https://www.brand.test/help#promotions/7", "loads"],
  // A redirect of a page that the frame has shown, and another site.
  ["https://www.brand.test/de/#/information/rules", "loads"],
  ["https://fantasy.test/#/information/terms", "loads"],
])('a partner\'s page with a link to a page behind "#", %j: %s', (address, outcome) => {
  const openTab = vi.spyOn(tabs, "openSportPrematchTab").mockImplementation(() => {});
  const seen = follow(address, (link, frame) =>
    handleCustomWebViewNavigation(
      link,
      frame,
      [],
      new Set(["https://www.brand.test/information/rules"]),
    ),
  );
  // `follow` doesn't record the sport tab, so a call of its spy replaces the text.
  expect(openTab.mock.calls.length > 0 ? "tab" : seen).toBe(outcome);
});

// The id is the first number in the last part of the path that has a digit:
// "/2024/promotions/summer-7-bonus" gives 7, not 2024. The page behind "#" is tried only if the
// path itself gives no id, and only on the partner's site.
test.each([
  ["https://x.test/promotions/casino/123", 'PromotionDetailsPage {"promotionId":123}'],
  ["https://x.test/en/promotions/3/123", 'PromotionDetailsPage {"promotionId":123}'],
  ["https://x.test/2024/promotions/summer-7-bonus", 'PromotionDetailsPage {"promotionId":7}'],
  ["https://x.test/promotions/summer-2024-bonus", 'PromotionDetailsPage {"promotionId":2024}'],
  [
    "https://www.brand.test/2024/#/promotions/casino/123",
    'PromotionDetailsPage {"promotionId":123}',
  ],
  ["https://x.test/promotions/welcome", "nothing"],
  ["https://x.test/#/?next=/promotions/7", "nothing"],
  ["https://x.test/other/1", "nothing"],
  ["javascript:'/promotions/1'", "nothing"],
])("a window for %j: %s", (address, outcome) => {
  const policy: FramePolicy = (link, frame) => {
    handleCustomWebViewNewWindow(link, frame);
    return false;
  };
  expect(follow(address, policy)).toBe(outcome);
});

// Unlike in games, the case of "=DEPOSIT" doesn't matter, the sport balance is used, and the
// partner's home is ignored instead of closing the table.
test.each([
  ["https://poker.test/?x=DEPOSIT", 'DepositPage {"balance":"sport"}'],
  ["https://poker.test/Undefined", "nothing"],
  ["https://www.brand.test/", "nothing"],
  ["https://poker.test/promotions/9", 'PromotionDetailsPage {"promotionId":9}'],
  ["https://poker.test/table", "loads"],
])("the poker room that goes to %j: %s", (address, outcome) => {
  expect(follow(address, handlePokerFrameNavigation)).toBe(outcome);
});
