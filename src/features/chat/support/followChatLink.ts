import { siteConfig } from "@/core/config/siteConfig";
import { handleAppLink } from "@/core/links/handleAppLink";
import { isAddressAt } from "@/core/links/isAddressAt";
import { isExclusionLink } from "@/core/links/isExclusionLink";
import { isWebAddress } from "@/core/links/isWebAddress";
import { readAppLink } from "@/core/links/readAppLink";
import { openPage } from "@/core/navigation/openPage";
import { openExternalUrl } from "@/core/platform/openExternalUrl";

const messengers = ["*.t.me"];

/** Opens a link from a chat: a page of the app, a call, a mail, the browser. */
export function followChatLink(address: string) {
  if (isExclusionLink(address)) openPage("PermanentExclusionInfoPage");
  else if (/^(?:tel|mailto):/i.test(address) || isAddressAt(address, messengers)) {
    openExternalUrl(address);
  } else if (isWebAddress(address) || /^dud:/i.test(address)) handleAppLink(address);
  // All other schemes are ignored: a page can follow links without a tap, and could open any other app.
}

/** The game that an assistant's link names. Only the path counts, on the chat's sites and the partner's. */
export function findGameOfLink(address: string, sites: readonly string[]): number | undefined {
  const partner = `*.${siteConfig().partner.baseUrl.trim()}`;
  if (!isAddressAt(address, [...sites, partner])) return undefined;
  const [, id] = /(?:^|\/)redirect-to-game\/(\d{1,15})\/?$/.exec(readAppLink(address).path) ?? [];
  return id === undefined ? undefined : Number(id);
}
