import { eventAmount } from "@/core/analytics/eventAmount";
import { trackDeposit, trackFirstDeposit, trackWithdrawal } from "@/core/analytics/paymentEvents";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import type { Disposer } from "@/core/state/Disposer";
import type { UserProfile } from "@/features/auth/UserProfile";
import { formatPayment } from "../payments/formatPayment";
import type { PaymentDirection } from "../payments/PaymentSystemModel";
import type { OpenedPayment } from "./OpenedPayments";

/** `undefined` if the player entered the amount on the payment's page: the app doesn't know it then. */
export function sumOf({ direction, title: caption, amount, currency }: OpenedPayment) {
  if (!/[1-9]/.test(amount)) return undefined;
  // A withdrawal's amount was already formatted when it was ordered.
  const isWritten = direction === "withdrawal";
  const text = isWritten ? amount : formatPayment(amount, currency);
  return { caption, text };
}

/** Returns a disposer that removes the alert. */
export function showPaymentFailedAlert(direction: PaymentDirection): Disposer {
  const alert = `WALLET.${direction.toUpperCase()}.FAILED_ALERT`;
  return showAlert(translate(`${alert}.TITLE`), {
    style: "destructive",
    subtitle: translate(`${alert}.SUB_TITLE`),
    result: { outcome: "refused" },
    isError: true,
  });
}

/** `message` is the backend's text on what the player has to wait for. */
export const showPendingPayment = (payment: OpenedPayment, message: string) =>
  showAlert(translate("WALLET.PENDING_MESSAGE_ALERT.TITLE"), {
    subtitle: message,
    result: { outcome: "pending", amount: sumOf(payment) },
  });

/** Asks before opening the payment's page, if the player has left the form meanwhile. */
export const askToGoOn = (payment: OpenedPayment, goOn: () => void): Disposer =>
  showAlert(translate(`WALLET.GO_ON.${payment.direction.toUpperCase()}`), {
    result: { outcome: "pending", amount: sumOf(payment) },
    primaryAction: {
      label: translate("WALLET.GO_ON.BUTTON"),
      style: "constructive",
      onPressed: goOn,
    },
    lastAction: { label: translate("MONEY_REQUEST.CANCEL"), style: "cancel" },
  });

/** Extra details of payments that needed no page. */
interface Details {
  /** The backend's text, shown instead of the app's. */
  readonly message?: string;
  /** The method's internal name. */
  readonly provider?: string;
}

/** `profile`: analytics report its balance as the one before the deposit. */
export function onPaymentSucceeded(
  payment: OpenedPayment,
  profile: UserProfile,
  details: Details = {},
) {
  if (payment.direction === "deposit") onDepositSucceeded(payment, profile, details);
  else onWithdrawalSucceeded(payment);
}

function onDepositSucceeded(
  payment: OpenedPayment,
  { balance }: UserProfile,
  { message, provider }: Details,
) {
  const { paymentId, amount, currency = "", count = "" } = payment;
  const deposit = {
    paymentId: String(paymentId),
    amount,
    currency,
    balance: eventAmount(balance.balance),
    bonusMoney: eventAmount(balance.bonusBalance),
  };
  if (count === "0") trackFirstDeposit({ ...deposit, provider });
  trackDeposit({ ...deposit, count });
  showAlert(translate(message ?? "WALLET.DEPOSIT.SUCCESS_ALERT.TITLE"), {
    style: message ? undefined : "constructive",
    result: { outcome: "done", amount: sumOf(payment) },
  });
}

function onWithdrawalSucceeded(payment: OpenedPayment) {
  const { paymentId, amount, currency = "" } = payment;
  trackWithdrawal({ paymentId: String(paymentId), amount, currency, provider: "" });
  showWithdrawalDone(payment);
}

/** `message` is the backend's text, which replaces ours. */
export const showWithdrawalDone = (payment: OpenedPayment, message?: string) =>
  showAlert(translate(message ?? "WALLET.WITHDRAWAL_REQUEST.SUCCESS_TITLE"), {
    style: message ? undefined : "constructive",
    subtitle: message ? undefined : translate("WALLET.WITHDRAWAL_REQUEST.SUCCESS_TEXT"),
    result: { outcome: "done", amount: sumOf(payment) },
    primaryAction: { label: translate("WALLET.WITHDRAWAL_REQUEST.SUCCESS_BUTTON"), style: "ok" },
  });
