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

/** Where the payment's page sends the player when it's done. Outside the app, only its scheme leads back. */
export function buildWalletReturnUrl(
  { paymentId, direction, amount, currency = "", count = "" }: PaymentReturn,
  status: PaymentStatus,
): string {
  const base = isOpenInBrowserPayment(paymentId) ? "dud://app/" : `${partnerUrl("/")?.href ?? ""}`;
  return `${base}app_wallet/info&status=${status}&paymentType=${direction}&paymentId=${paymentId}&amount=${amount}&currency=${currency}&count=${count}`;
}
