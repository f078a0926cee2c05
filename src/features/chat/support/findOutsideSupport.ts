import { siteConfig } from "@/core/config/siteConfig";
import { isSecureAddress } from "@/core/links/isSecureAddress";
import { openUrl } from "@/core/links/openUrl";
import { findFreshchat } from "@/core/platform/freshchat";
import { findLiveChat } from "@/core/platform/liveChat";
import { findWebChat } from "./findWebChat";
import { readForLanguage } from "./readForLanguage";

/** The player who asks for support. For guests, both fields are empty. */
interface Visitor {
  readonly name: string;
  readonly email: string;
}

type OpenSupport = (visitor: Visitor) => void;

/**
 * Returns a function that opens support outside the app's chat panel: in a provider's SDK, or on a web
 * page. `undefined` if support uses the panel, or if the site has none.
 */
export const findOutsideSupport = (): OpenSupport | undefined =>
  findLiveChatSupport() ?? (findWebChat() ? undefined : (findFreshchatSupport() ?? findComm100()));

/** Whether this site has any support chat. */
export const hasSupport = (): boolean =>
  findOutsideSupport() !== undefined || findWebChat() !== undefined;

function findLiveChatSupport(): OpenSupport | undefined {
  const { enabled, licenseId, groupId } = siteConfig().support.liveChat;
  const openWindow = enabled && licenseId ? findLiveChat() : undefined;
  if (!openWindow) return undefined;
  return ({ name, email }) =>
    openWindow({
      licenseId,
      groupId: readForLanguage(groupId),
      visitorName: name || "*",
      visitorEmail: email || "*",
      customParams: { embedded: "1", widget_version: "3", unique_groups: "1" },
    });
}

function findFreshchatSupport(): OpenSupport | undefined {
  const { enabled, ...account } = siteConfig().support.freshChat;
  const openWindow = enabled && account.appId && account.appKey ? findFreshchat() : undefined;
  return openWindow && (() => openWindow(account));
}

function findComm100(): OpenSupport | undefined {
  const { enabled, baseUrl, siteId, planId } = siteConfig().support.comm100;
  if (!enabled || !isSecureAddress(baseUrl)) return undefined;
  const query = new URLSearchParams({
    siteId: readForLanguage(siteId),
    planId: readForLanguage(planId),
  });
  return () => openUrl(`${baseUrl}?${query}`);
}
