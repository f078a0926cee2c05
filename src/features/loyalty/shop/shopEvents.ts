import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";

// `place` is where the player came to the shop from.

export const logLoyaltyPopupSuccess = (place: string) =>
  logAnalyticsEvent("loyalty_popup_success", { place });

export const logLoyaltyPopupError = (error: string, place: string) =>
  logAnalyticsEvent("loyalty_popup_error", { place, error_text: error });

export const trackExchangeGetClick = (place: string) =>
  logAnalyticsEvent("bonuses_exchange_get_click", { place });
