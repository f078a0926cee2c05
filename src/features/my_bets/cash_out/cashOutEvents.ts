import type { Decimal } from "decimal.js";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { currentCurrency } from "@/core/session/currentCurrency";

// Analytics events of cash-outs.

/** Call it once each time the sheet opens. */
export const logCashoutScreenView = () => logAnalyticsEvent("cashout_screen_view");

/** Tracks the tap on the button. Whether the bet is sold is only known later. */
export const logCashoutClick = (amount: Decimal, isPartial: boolean) =>
  logAnalyticsEvent("cashout_click", {
    amount: amount.toNumber(),
    currency: currentCurrency(),
    place: isPartial ? "bottom_sheet_input" : "bottom_sheet_full",
  });

export const trackCashoutSuccess = (amount: number) =>
  logAnalyticsEvent("cashout_success", { amount, currency: currentCurrency() });

export const trackCashoutError = ({ errorAnalytics }: CustomCorvexAnswer) =>
  logAnalyticsEvent("cashout_error", { error_text: errorAnalytics });
