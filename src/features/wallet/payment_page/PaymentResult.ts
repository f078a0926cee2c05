import { isAddressAt } from "@/core/links/isAddressAt";
import { partnerUrl } from "@/core/links/partnerUrl";
import { readId } from "@/core/links/readAppLink";
import type { PaymentStatus } from "../payments/buildWalletReturnUrl";
import type { PaymentDirection } from "../payments/PaymentSystemModel";

/**
 * The result in the URL that a payment returns to. Anyone can write such a link, so it proves nothing.
 */
export interface PaymentResult {
  readonly status: PaymentStatus;
  readonly direction: PaymentDirection;
  /** NaN if missing. */
  readonly paymentId: number;
  readonly amount: string;
  readonly count: string;
}

/** Whether a URL returns from a payment: to the partner's site, or to the app itself. */
export const isPaymentReturn = (address: string): boolean =>
  isAddressAt(address, [partnerUrl("/app_wallet")?.href ?? "", "dud://app/app_wallet"]);

/** The first value of each name counts: it's ours, and providers add theirs after it. */
export function readPaymentResult(address: string): PaymentResult {
  const [, ...pairs] = address.split(/[?&]/);
  return paymentResultFromQuery(new URLSearchParams(pairs.join("&")));
}

const paymentResultFromQuery = (query: URLSearchParams): PaymentResult => ({
  status: paymentStatusFromCode(query.get("status")),
  direction: paymentDirectionFromCode(query.get("paymentType")),
  paymentId: readId(query.get("paymentId") ?? "") ?? Number.NaN,
  amount: query.get("amount") ?? "",
  count: query.get("count") ?? "",
});

const paymentStatusFromCode = (code: string | null): PaymentStatus =>
  code === "success" || code === "cancel" ? code : "fail";

const paymentDirectionFromCode = (code: string | null): PaymentDirection =>
  code === "withdrawal" ? code : "deposit";
