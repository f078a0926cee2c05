import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";

// The analytics know these names as they are spelled here.

export const trackAchievementNotificationTap = (title: string) =>
  logAnalyticsEvent("achievement_notification_tap", { achivement_name: title });

export const trackAchievementsScreenView = () => logAnalyticsEvent("achievement_screenveiw");
