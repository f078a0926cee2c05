import { partnerUrl } from "@/core/links/partnerUrl";
import { isOpenInBrowserPayment } from "./isOpenInBrowserPayment";
import type { PaymentDirection } from "./PaymentSystemModel";

export type PaymentStatus = "success" | "cancel" | "fail";

export interface PaymentReturn {
  readonly paymentId: number;
  readonly direction: PaymentDirection;
  readonly amount: string;
  readonly currency?: string;
  /** How many deposits came before. */
  readonly count?: string;
}

/**
 * The URL to which the payment's page returns. From a browser outside the app, only one with the app's
 * own scheme leads back.
 */
export function buildWalletReturnUrl(
  { paymentId, direction, amount, currency = "", count = "" }: PaymentReturn,
  status: PaymentStatus,
): string {
  const base = isOpenInBrowserPayment(paymentId) ? "dud://app/" : `${partnerUrl("/")?.href ?? ""}`;
  return `${base}app_wallet/info&status=${status}&paymentType=${direction}&paymentId=${paymentId}&amount=${amount}&currency=${currency}&count=${count}`;
}
