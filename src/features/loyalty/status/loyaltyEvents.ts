import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";

/**
 * `place`: where the player came to the programme from. `title`: the text of the explanation that they
 * opened.
 */
export const trackLoyaltyInformationAlert = (place: string, title: string) =>
  logAnalyticsEvent("loyalty_program_information_alert", { place, title });
