import { siteConfig } from "@/core/config/siteConfig";
import { webPlaces } from "@/core/config/webPlaces";
import { isAddressAt } from "@/core/links/isAddressAt";
import { isWebAddress } from "@/core/links/isWebAddress";
import { openOutsideLink } from "@/core/links/openOutsideLink";
import { openExternalUrl } from "@/core/platform/openExternalUrl";
import { isPaymentReturn } from "./PaymentResult";

/** The frame of a payment's page, as far as that can ask the app for something. */
interface PaymentFrame {
  readonly paymentId: number;
  close(): void;
  /** The payment goes on in a bank's own app. */
  onBankApp(): void;
  /** The address says how the payment ended. */
  onReturn(address: string): void;
}

/** These methods know no way back: they end on the partner's site. */
const endingOnSite = [7301, 9372, 9377, 19497];

/**
 * Whether an address loads in the payment's page. Some are no pages: they lead to a bank's app, say
 * how the payment ended, or close the page.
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
  // Phones may begin with an empty page, and the parts of one have addresses of many kinds.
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
