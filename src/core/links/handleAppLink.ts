import { linkValues } from "@/core/brand/linkValues";
import { siteConfig } from "@/core/config/siteConfig";
import type { OnBusy } from "./deepLinkRoutes";
import { linkRules } from "./linkRules";
import { openLinkTarget } from "./linkTargets";
import { openDeepLinkRoute } from "./openDeepLinkRoute";
import { openOutsideLink } from "./openOutsideLink";
import { type AppLink, readAppLink } from "./readAppLink";

/**
 * Follows a link, wherever it comes from: it opens one page of the app, the browser or nothing, and
 * never throws. `onBusy` gets what the page that held the link should wait for, and show as loading.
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

/** A mail, a call, a messenger: what stands in such a link isn't meant for us. */
const isForOtherApp = ({ address }: AppLink) => /^(?!https?:|dud:)[a-z][a-z\d+.-]*:/i.test(address);

/** Whether the app looks for a page of its own. The partner's promotion site and chats have none there. */
function isInAppLink({ text, host }: AppLink): boolean {
  if (text.includes(linkValues.pokerFestivalWord)) return true;
  const outside = ["t.me", `promo.${siteConfig().partner.baseUrl.trim()}`];
  return !outside.some((place) => `.${host}`.endsWith(`.${place}`));
}
