import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";

/** `place` is where the player came to the programme from, `title` what they read. */
export const trackLoyaltyInformationAlert = (place: string, title: string) =>
  logAnalyticsEvent("loyalty_program_information_alert", { place, title });
