import type { JsonObject } from "@/core/backend/protocol";
import type { BalanceKind } from "@/core/navigation/pages";
import { buildWalletReturnUrl, type PaymentReturn } from "./buildWalletReturnUrl";
import type { PaymentMakeMethodController } from "./PaymentMakeMethodController";

interface Payment {
  readonly balance: BalanceKind;
  readonly form: PaymentMakeMethodController;
  /** Sent along in the return URL. */
  readonly wayBack: PaymentReturn;
}

/** The parameters that deposits and withdrawals share, besides amount and method. */
export const buildPaymentParams = ({ balance, form, wayBack }: Payment): JsonObject => ({
  status_urls: {
    success: buildWalletReturnUrl(wayBack, "success"),
    cancel: buildWalletReturnUrl(wayBack, "cancel"),
    fail: buildWalletReturnUrl(wayBack, "fail"),
  },
  forProduct: balance,
  ...form.collect(),
});
