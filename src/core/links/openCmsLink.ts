import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import type { CmsLinkType } from "@/core/content/CmsLinkType";
import { log } from "@/core/diagnostics/log";
import { requireLogin } from "@/core/navigation/requireLogin";
import { handleAppLink } from "./handleAppLink";
import { releaseNavigationDebounce } from "./navigationDebounce";
import { openGameForMoney } from "./openGameForMoney";
import { type OpenProduct, productOpeners } from "./productOpeners";
import { showUnavailableToast } from "./showUnavailableToast";

/** The link of a banner, a story or other content. */
export interface CmsLink {
  readonly title: string;
  readonly hrefType: CmsLinkType;
  /** A link, the key of a product, or the id of a casino game. */
  readonly href: string;
}

/** Where the tap was, for analytics. */
export interface CmsTap {
  /** The element that was tapped, such as "cms_stories_see_more_button". */
  readonly place: string;
  /** The placement of a banner, or the type of other content. */
  readonly media: string;
  /** Position of the tapped element among similar ones, from 0. */
  readonly index?: number;
}

/**
 * Opens what the site's editors have linked to a banner or other content. Call
 * `acquireNavigationDebounce` first; this releases it.
 */
export function openCmsLink({ title, hrefType, href }: CmsLink, { place, media, index }: CmsTap) {
  logAnalyticsEvent("cms_navigation_handler", {
    title,
    context: href,
    href_type: hrefType,
    media_type: media,
    position: index ?? -1,
    place,
  });
  if (hrefType === "link") handleAppLink(href);
  // An empty title means the page's usual one.
  else if (hrefType === "product") openProduct(href, place, title || undefined);
  else openGameForMoney(href, place, title);
  releaseNavigationDebounce();
}

/** Products that show nothing to guests. */
const forPlayers = ["wonder_wheel", "win_wheel"];

function openProduct(key: string, place: string, title?: string) {
  const open = Object.hasOwn(productOpeners, key)
    ? (productOpeners as Readonly<Record<string, OpenProduct>>)[key]
    : undefined;
  if (!open) {
    log("content", `We don't have the product name: ${key}`);
    return showUnavailableToast();
  }
  if (forPlayers.includes(key)) requireLogin(() => open(place, title), place);
  else open(place, title);
}
