import { siteConfig } from "@/core/config/siteConfig";
import { handleAppLink } from "@/core/links/handleAppLink";
import { isAddressAt } from "@/core/links/isAddressAt";
import { isWebAddress } from "@/core/links/isWebAddress";
import { openOutsideLink } from "@/core/links/openOutsideLink";

interface BankFrame {
  /** Hosts whose pages open in the phone's browser. */
  readonly outside: readonly string[];
  /** Called when the registration has ended. The URL names the new account, if there is one. */
  onReturn(address: string): void;
}

/**
 * Whether a URL may load in the bank's page. Compares the host, not the text: banks' URLs also contain
 * the partner's site, as the address to return to.
 */
export function decideBankPageNavigation(
  address: string,
  isMainFrame: boolean,
  frame: BankFrame,
): boolean {
  // Frames within the page, such as adverts, must not end the registration.
  if (!isMainFrame) return true;
  const site = siteConfig().partner.baseUrl.trim();
  if (isContinuation(address, site)) handleAppLink(address);
  else if (isAddressAt(address, [site])) frame.onReturn(address);
  else if (isAddressAt(address, frame.outside)) openOutsideLink(address);
  else if (isWebAddress(address) || address === "about:blank") return true;
  // A link to the bank's app.
  else openOutsideLink(address);
  return false;
}

/** The bank has identified the player, and the registration goes on on another page. */
const isContinuation = (address: string, site: string): boolean =>
  isAddressAt(address, ["dud://app", `*.${site}`]) &&
  new URL(address).pathname.endsWith("/registration/idin-continue");
