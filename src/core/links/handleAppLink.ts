import { linkValues } from "@/core/brand/linkValues";
import { siteConfig } from "@/core/config/siteConfig";
import type { OnBusy } from "./deepLinkRoutes";
import { linkRules } from "./linkRules";
import { openLinkTarget } from "./linkTargets";
import { openDeepLinkRoute } from "./openDeepLinkRoute";
import { openOutsideLink } from "./openOutsideLink";
import { type AppLink, readAppLink } from "./readAppLink";

/**
 * Follows a link from any source: opens one page of the app, the browser or nothing. Never throws.
 * `onBusy` gets a promise for what the page with the link should show as loading.
 */
export function handleAppLink(address: string, onBusy?: OnBusy) {
  const link = readAppLink(address);
  if (isForOtherApp(link)) return openOutsideLink(link.address);
  if (openDeepLinkRoute(link, onBusy)) return;
  const rule = isInAppLink(link) ? linkRules.find(({ isMeant }) => isMeant(link)) : undefined;
  if (!rule) openOutsideLink(link.address);
  else if (typeof rule.leadsTo === "string") openLinkTarget(rule.leadsTo);
  else rule.leadsTo(link);
}

/**
 * Links with another scheme, such as mails, calls and messengers. They never lead into the app, even if
 * they contain words that `linkRules` look for.
 */
const isForOtherApp = ({ address }: AppLink) => /^(?!https?:|dud:)[a-z][a-z\d+.-]*:/i.test(address);

/** Whether `linkRules` apply. The partner's promotion site and Telegram have no pages in the app. */
function isInAppLink({ text, host }: AppLink): boolean {
  if (text.includes(linkValues.pokerFestivalWord)) return true;
  const outside = ["t.me", `promo.${siteConfig().partner.baseUrl.trim()}`];
  return !outside.some((place) => `.${host}`.endsWith(`.${place}`));
}
