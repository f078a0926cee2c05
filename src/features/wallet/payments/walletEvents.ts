import type { Decimal } from "decimal.js";
import { analyticsTracker, type Click } from "@/core/analytics/AnalyticsTracker";
import { eventAmount } from "@/core/analytics/eventAmount";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { logAnalyticsEventDebounced } from "@/core/analytics/logAnalyticsEventDebounced";
import { logMetaAppEvent } from "@/core/analytics/logMetaAppEvent";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { asInteger } from "@/core/parsing/singleValues";
import { currentCurrency } from "@/core/session/currentCurrency";
import type { PaymentDirection, PaymentSystemModel } from "./PaymentSystemModel";

// Analytics events on the way to a payment. The names are inconsistent, but existing reports rely on
// them.

type Method = Pick<PaymentSystemModel, "name" | "displayName">;

/** The parts of the event names that differ between deposits and withdrawals. */
const words = {
  deposit: {
    event: "deposit",
    list: "dep_method_list",
    form: "dep_method_",
    tile: "dep_provider_",
    group: "dep_methods",
    back: { list: "Deposit Back", form: "Back", pixForm: "Pix Back" },
  },
  withdrawal: {
    event: "withdraw",
    list: "withdrawal_method_list",
    form: "withdrawal_",
    tile: "withdrawal_provider_",
    group: "withdrawal_methods",
    back: { list: "Withdrawal Back", form: "Withdrawal Back", pixForm: "Withdrawal Back" },
  },
} as const;

const nameOf = ({ name }: Method) => name || "unknown";

/** Whether the method is Pix: some events name it differently. */
const isPix = ({ name, displayName }: Method) =>
  [name, displayName].some((one) => one.toLowerCase() === "pix");

const trackButton = (id: string, name: string, screen: string, more: Partial<Click> = {}) =>
  analyticsTracker.trackClick({ id, name, type: "Button", screen: { name: screen }, ...more });

const trackScreen = (name: string) => void analyticsTracker.trackScreenView(name);

// Events on the wallet's first page

export const trackWalletOpen = () => trackScreen("wallet");

export function trackWalletDepositClick() {
  logAnalyticsEvent("deposit_button_wallet");
  trackButton("deposit_wallet_btn", "Deposit", "wallet", { group: "deposit_start" });
}

export function trackWalletWithdrawClick() {
  logAnalyticsEvent("withdraw_button_click_wallet");
  trackButton("withdrawal_wallet_btn", "Withdraw", "wallet", { group: "withdrawal_start" });
}

export const trackBalanceHistoryClick = () =>
  trackButton("balance_history_btn", "Balance History", "wallet");

// Events in the list of payment methods

export function trackMethodListOpen(direction: PaymentDirection) {
  trackScreen(`${direction}_method_list`);
  logAnalyticsEvent(`${words[direction].event}_screen_view`);
}

/** The player is about to make their first deposit. */
export const trackFirstDepositStart = () => logMetaAppEvent("FTDStart");

export const trackMethodListBack = (direction: PaymentDirection) =>
  trackButton(`${direction}_back_btn`, words[direction].back.list, words[direction].list);

export const trackWithdrawalRequestsClick = () =>
  trackButton("withdrawal_status_btn", "Withdrawal Request Status", words.withdrawal.list);

export function trackMethodClick(direction: PaymentDirection, method: Method) {
  const { displayName } = method;
  const { event, tile, list, group } = words[direction];
  logAnalyticsEvent(`${event}_provider_click`, { provider_name: displayName });
  trackButton(`${tile}${displayName}_btn`, isPix(method) ? "Pix" : displayName, list, { group });
}

// Events on the page where the player fills in a payment method's form

export const trackMethodOpen = (direction: PaymentDirection, { displayName }: Method) =>
  trackScreen(`${direction}_method_${displayName || "unknown"}`);

export function trackMethodBack(direction: PaymentDirection, method: Method) {
  const { form, back } = words[direction];
  const name = nameOf(method);
  trackButton(`${name}_back_btn`, isPix(method) ? back.pixForm : back.form, form + name);
}

export const trackQuickAmountClick = ({ displayName }: Method, amount: string) =>
  logAnalyticsEvent("deposit_predefined_amount_button", { provider_name: displayName, amount });

/** Call it on each change. Debounced: only the final amount is sent. */
export function trackAmountInput(
  direction: PaymentDirection,
  { displayName }: Method,
  amount: string,
) {
  const provider = { provider_name: displayName };
  const typed = { ...provider, amount, currency: currentCurrency() };
  if (direction === "withdrawal") return logAnalyticsEventDebounced("withdraw_amount_input", typed);
  logAnalyticsEventDebounced("deposit_sum_input", typed);
  logAnalyticsEvent("deposit_predefined_amount_edit", provider);
}

/** Call it when the player types in any other text field of a withdrawal. */
export const trackWithdrawalInput = ({ displayName }: Method) =>
  logAnalyticsEvent("withdraw_card_input", { provider_name: displayName });

/** Both directions are counted under this name. */
export const trackPaymentSubmit = (method: Method) =>
  trackButton("deposit_action_btn", "Deposit Submit", `dep_method_${nameOf(method)}`);

/** The player has confirmed a withdrawal, and it's about to be sent. */
export const trackWithdrawalClick = ({ displayName }: Method, amount: string) =>
  logAnalyticsEvent("withdraw_click_wallet", {
    provider_name: displayName,
    amount,
    currency: currentCurrency(),
  });

export const trackWithdrawalVerificationCancel = () =>
  logAnalyticsEvent("withdraw_verification_cancel", { verification_type: "facial" });

// Events about the outcome of a payment

export function trackPaymentError(
  direction: PaymentDirection,
  method: Method | undefined,
  { errorAnalytics, data }: Pick<CustomCorvexAnswer, "errorAnalytics" | "data">,
) {
  const error = { provider_name: method?.displayName ?? "", error_text: errorAnalytics };
  const code = asInteger(data.status) ?? 0;
  logAnalyticsEvent(
    `${words[direction].event}_error`,
    direction === "deposit" ? { ...error, error_code: code } : error,
  );
}

/** The player's second deposit has succeeded at once, without a web page to pay on. */
export const trackSecondDeposit = (
  { paymentId, ...method }: PaymentSystemModel,
  deposit: { readonly amount: string; readonly count: string },
  { balance, bonusBalance }: { readonly balance: Decimal; readonly bonusBalance: Decimal },
) =>
  logAnalyticsEvent("second_deposit", {
    ...deposit,
    payment_id: String(paymentId),
    currency: currentCurrency(),
    balance: eventAmount(balance),
    bonus_money: eventAmount(bonusBalance),
    provider_name: nameOf(method),
  });

const pageName = (direction: PaymentDirection, { displayName }: Method) =>
  `${direction}_payment_${displayName}`;

export const trackPaymentPageOpen = (direction: PaymentDirection, method: Method) =>
  trackScreen(pageName(direction, method));

export const trackPaymentPageClose = (direction: PaymentDirection, method: Method) =>
  trackButton(
    `${method.displayName}_close_btn`,
    isPix(method) ? "Pix Close" : "Close",
    pageName(direction, method),
  );
