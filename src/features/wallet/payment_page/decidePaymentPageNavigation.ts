import { siteConfig } from "@/core/config/siteConfig";
import { webPlaces } from "@/core/config/webPlaces";
import { isAddressAt } from "@/core/links/isAddressAt";
import { isWebAddress } from "@/core/links/isWebAddress";
import { openOutsideLink } from "@/core/links/openOutsideLink";
import { openExternalUrl } from "@/core/platform/openExternalUrl";
import { isPaymentReturn } from "./PaymentResult";

/** What navigation in a payment's page can trigger. */
interface PaymentFrame {
  readonly paymentId: number;
  close(): void;
  /** The payment goes on in a bank's own app. */
  onBankApp(): void;
  /** The payment has ended: `address` contains its result. */
  onReturn(address: string): void;
}

/** Ids of the methods whose pages don't return to the app, but end on the partner's site. */
const endingOnSite = [7301, 9372, 9377, 19497];

/**
 * Whether the payment's page may load a URL. Some aren't pages: they open a bank's app, report the
 * result, or close the page.
 */
export function decidePaymentPageNavigation(
  address: string,
  frame: PaymentFrame,
  isMainFrame = true,
): boolean {
  if (isForBankApp(address)) {
    frame.onBankApp();
    openOutsideLink(address, openExternalUrl);
  } else if (isPaymentReturn(address)) frame.onReturn(address);
  else if (isEnd(address, frame.paymentId)) frame.close();
  // Web views may start with "about:blank", and iframes may use any scheme.
  else return isWebAddress(address) || address === "about:blank" || !isMainFrame;
  return false;
}

const isForBankApp = (address: string): boolean =>
  /^idramapp:/i.test(address) || isAddressAt(address, [webPlaces.paymentBankUrl]);

function isEnd(address: string, paymentId: number): boolean {
  if (isAddressAt(address, ["dud://app"]) || address.includes("error=501")) return true;
  const site = `*.${siteConfig().partner.baseUrl.trim()}`;
  return endingOnSite.includes(paymentId) && isAddressAt(address, [site]);
}
