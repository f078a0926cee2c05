/*
 * Payment events fan out from here: both kinds of deposit go to Firebase, AppsFlyer and Meta, in
 * that order, and withdrawals to Firebase alone. `logMetaAppEvent` drops the event for brands
 * without Meta analytics.
 */
import { currentUserId } from "@/core/session/currentUserId";
import { appsFlyerAnalytic } from "./AppsFlyerAnalytic";
import { logAnalyticsEvent } from "./logAnalyticsEvent";
import { logMetaAppEvent } from "./logMetaAppEvent";

interface Payment {
  readonly paymentId: string;
  /** As the player entered it. */
  readonly amount: string;
  readonly currency: string;
}

interface Deposit extends Payment {
  /** Balance and bonus money before the deposit. */
  readonly balance?: number;
  readonly bonusMoney?: number;
}

/** `count` is the number of earlier deposits. */
export function trackDeposit({
  paymentId,
  amount,
  currency,
  count,
  balance = 0,
  bonusMoney = 0,
}: Deposit & { readonly count: string }) {
  const payment = { paymentId, amount, currency, count };
  // Kept apart from `payment` because only Firebase gets the player's id and balances; AppsFlyer
  // is passed the payment alone. Once `analyticsUserId()` is set, `logAnalyticsEvent` replaces
  // this `user_id` with it.
  const player = { user_id: currentUserId(), balance, bonus_money: bonusMoney };
  logAnalyticsEvent("deposit", { ...payment, ...player });
  appsFlyerAnalytic.logEvent("deposit", payment);
  logMetaAppEvent("Deposit");
}

/** For a first deposit, call this and then `trackDeposit`. */
export function trackFirstDeposit({
  paymentId,
  amount,
  currency,
  balance = 0,
  bonusMoney = 0,
  provider = "",
}: Deposit & { readonly provider?: string }) {
  logAnalyticsEvent("first_deposit", {
    payment_id: paymentId,
    amount,
    currency,
    user_id: currentUserId(),
    balance,
    bonus_money: bonusMoney,
    provider_name: provider,
  });
  appsFlyerAnalytic.logEvent("first_deposit", { paymentId, amount, currency });
  logMetaAppEvent("FTD");
}

/**
 * The rest pattern sends all properties but `provider` under their own names, so a field added to
 * `Payment` also ends up in this event.
 */
export const trackWithdrawal = ({
  provider,
  ...payment
}: Payment & { readonly provider: string }) =>
  logAnalyticsEvent("withdraw", { ...payment, user_id: currentUserId(), provider_name: provider });
