import { handleAppLink } from "@/core/links/handleAppLink";
import { isAddressAt } from "@/core/links/isAddressAt";
import { isWebAddress } from "@/core/links/isWebAddress";
import { openSportPrematchTab } from "@/core/navigation/mainTabOpeners";
import { openPromotionDetailsPage } from "@/core/navigation/pageOpeners";
import { openExternalUrl } from "@/core/platform/openExternalUrl";
import { answer, type FrameHost } from "./FrameHost";
import { handleGameFrameNavigation } from "./handleGameFrameNavigation";
import { partnerDomain } from "./partnerPlaces";
import { matchesRule, type UrlInterceptRule } from "./UrlInterceptRule";

/**
 * Handles a link on a web page in the app. If the app has its own page for the target, such as a
 * promotion, it opens that. Otherwise `rules` count, and then the rules for all embedded pages. Returns
 * whether the link loads in the frame.
 *
 * `shown`: what `readHashPage` returns for the pages that the frame has shown so far. The partner's site may
 * redirect to a page behind "#", reload it or go back to it: only other links to such pages open in the app.
 */
export function handleCustomWebViewNavigation(
  address: string,
  frame: FrameHost,
  rules: readonly UrlInterceptRule[] = [],
  shown: ReadonlySet<string> = new Set(),
): boolean {
  const request = findRequest(address, frame, rules);
  if (request) return answer(request, frame);
  if (!handleGameFrameNavigation(address, frame)) return false;
  if (shown.size === 0 || !isWebAddress(address)) return true;
  const page = readHashPage(address);
  return shown.has(page) || answer(findRequest(page, frame, []), frame);
}

function findRequest(address: string, frame: FrameHost, rules: readonly UrlInterceptRule[]) {
  if (/^(?:tel|mailto):/i.test(address)) return () => openExternalUrl(address);
  if (!isWebAddress(address)) return undefined;
  const { pathname } = new URL(address);
  if (/\/(?:promotions|information)\//i.test(pathname)) return () => handleAppLink(address);
  if (isSportGame(pathname)) return openSportPrematchTab;
  const rule = rules.find((rule) => matchesRule(rule, address));
  return rule && (() => rule.act?.(address, frame));
}

/**
 * Called when a web page wants to open a new window, which it never gets. For a link to a game, the app
 * opens its sport tab instead; for one to a promotion, the page of that promotion.
 */
export function handleCustomWebViewNewWindow(address: string, frame: FrameHost) {
  if (!isWebAddress(address)) return;
  if (isSportGame(address)) return frame.runIfVisible(openSportPrematchTab);
  const id = findPromotionId(address) ?? findPromotionId(readHashPage(address));
  if (id !== undefined) frame.runIfVisible(() => openPromotionDetailsPage(id));
}

/**
 * Returns the page that the partner's site has behind "#", under an address of its own. For all other
 * addresses: the site's home.
 */
export function readHashPage(address: string): string {
  const { origin, hash } = new URL(address);
  const isPage = hash.startsWith("#/") && isAddressAt(address, [`*.${partnerDomain()}`]);
  return isPage ? origin + hash.slice(1) : origin;
}

const isSportGame = (text: string) => text.includes("/sports") && text.includes("event-view");

/**
 * Finds the promotion's id in a link's path. It's in the last part with a number: years and sections come
 * before it.
 */
function findPromotionId(address: string): number | undefined {
  const path = new URL(address).pathname;
  if (!path.toLowerCase().includes("/promotions/")) return undefined;
  const last = path.split("/").findLast((part) => /\d/.test(part));
  const [id] = /\d+/.exec(last ?? "") ?? [];
  return id !== undefined && Number.isSafeInteger(Number(id)) ? Number(id) : undefined;
}
