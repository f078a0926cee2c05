/*
 * Builds one toast request from an achievement and puts it in the shared toast queue. A tap first
 * records the event under the title, then opens the details page by id.
 */
import { type ToastRequest, toastQueue } from "@/core/feedback/ToastQueue";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import type { Disposer } from "@/core/state/Disposer";
import type { Achievement } from "../Achievement";
import { trackAchievementNotificationTap } from "../achievementEvents";
import { AchievementNotificationBanner } from "./AchievementNotificationBanner";

/** Shows a banner over any page, after all other toasts. Returns a disposer that removes it. */
export function showAchievementNotification(achievement: Achievement): Disposer {
  const { id, title } = achievement;
  // Kept in a variable because the disposer must hand the queue the same request that was shown.
  // Two achievements may share a title, so the texts couldn't tell their toasts apart.
  const toast: ToastRequest = {
    type: "informing",
    title: translate("LOCAL_NOTIFICATION_SYSTEM.ACHIEVEMENT_LOCAL_NOTIFICATION.TITLE"),
    message: translate("LOCAL_NOTIFICATION_SYSTEM.ACHIEVEMENT_LOCAL_NOTIFICATION.SUB_TITLE", {
      title,
    }),
    card: <AchievementNotificationBanner achievement={achievement} />,
    position: "top",
    duration: 3500,
    // Toasts about money come first.
    canWait: true,
    onTap: () => {
      trackAchievementNotificationTap(title);
      openPage("AchievementDetailsPage", { achievementKey: id });
    },
  };
  toastQueue.show(toast);
  return () => toastQueue.dismiss(toast);
}
