import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";

// Analytics of cashback. `place`: where the player came from.

export const trackCashBackClick = (place: string) =>
  logAnalyticsEvent("bonuses_cash_back_click", { place });

export const trackCashBackSuccess = (place: string) =>
  logAnalyticsEvent("bonuses_cash_back_success", { place });
