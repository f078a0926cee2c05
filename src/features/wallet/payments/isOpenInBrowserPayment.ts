import { siteConfig } from "@/core/config/siteConfig";

/** Whether the method's payment page opens outside the app. */
export const isOpenInBrowserPayment = (paymentId: number): boolean =>
  siteConfig().payments.openInBrowserPaymentsId.some((id) => Number(id) === paymentId);
