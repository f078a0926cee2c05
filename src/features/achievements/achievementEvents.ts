import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";

// Don't correct the spelling: the analytics know these names as they are.

export const trackAchievementNotificationTap = (title: string) =>
  logAnalyticsEvent("achievement_notification_tap", { achivement_name: title });

export const trackAchievementsScreenView = () => logAnalyticsEvent("achievement_screenveiw");
