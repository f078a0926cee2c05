import type { JsonObject } from "@/core/backend/protocol";
import type { BalanceKind } from "@/core/navigation/pages";
import { buildWalletReturnUrl, type PaymentReturn } from "./buildWalletReturnUrl";
import type { PaymentMakeMethodController } from "./PaymentMakeMethodController";

interface Payment {
  readonly balance: BalanceKind;
  readonly form: PaymentMakeMethodController;
  /** What the way back from the payment's page will say. */
  readonly wayBack: PaymentReturn;
}

/** What both directions tell the backend beside amount and method. */
export const buildPaymentParams = ({ balance, form, wayBack }: Payment): JsonObject => ({
  status_urls: {
    success: buildWalletReturnUrl(wayBack, "success"),
    cancel: buildWalletReturnUrl(wayBack, "cancel"),
    fail: buildWalletReturnUrl(wayBack, "fail"),
  },
  forProduct: balance,
  ...form.collect(),
});
