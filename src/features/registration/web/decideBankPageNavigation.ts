import { siteConfig } from "@/core/config/siteConfig";
import { handleAppLink } from "@/core/links/handleAppLink";
import { isAddressAt } from "@/core/links/isAddressAt";
import { isWebAddress } from "@/core/links/isWebAddress";
import { openOutsideLink } from "@/core/links/openOutsideLink";

interface BankFrame {
  /** Hosts whose pages belong into the phone's browser. */
  readonly outside: readonly string[];
  /** The registration is over, and the address says with what account, if any. */
  onReturn(address: string): void;
}

/**
 * Whether an address loads in the bank's page. What looks like the partner's site counts only if it
 * is that: banks' addresses name it, too, as the way back.
 */
export function decideBankPageNavigation(
  address: string,
  isMainFrame: boolean,
  frame: BankFrame,
): boolean {
  // A part of the page, such as an advert, doesn't speak for it.
  if (!isMainFrame) return true;
  const site = siteConfig().partner.baseUrl.trim();
  if (isContinuation(address, site)) handleAppLink(address);
  else if (isAddressAt(address, [site])) frame.onReturn(address);
  else if (isAddressAt(address, frame.outside)) openOutsideLink(address);
  else if (isWebAddress(address) || address === "about:blank") return true;
  // The player's bank has an app.
  else openOutsideLink(address);
  return false;
}

/** The bank is done, and the registration goes on elsewhere. */
const isContinuation = (address: string, site: string): boolean =>
  isAddressAt(address, ["dud://app", `*.${site}`]) &&
  new URL(address).pathname.endsWith("/registration/idin-continue");
