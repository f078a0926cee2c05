import { type ToastRequest, toastQueue } from "@/core/feedback/ToastQueue";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import type { Disposer } from "@/core/state/Disposer";
import type { Achievement } from "../Achievement";
import { trackAchievementNotificationTap } from "../achievementEvents";
import { AchievementNotificationBanner } from "./AchievementNotificationBanner";

/** Lets it slide in over any page, as soon as nothing else is being told. The result takes it back. */
export function showAchievementNotification(achievement: Achievement): Disposer {
  const { id, title } = achievement;
  const toast: ToastRequest = {
    type: "informing",
    title: translate("LOCAL_NOTIFICATION_SYSTEM.ACHIEVEMENT_LOCAL_NOTIFICATION.TITLE"),
    message: translate("LOCAL_NOTIFICATION_SYSTEM.ACHIEVEMENT_LOCAL_NOTIFICATION.SUB_TITLE", {
      title,
    }),
    card: <AchievementNotificationBanner achievement={achievement} />,
    position: "top",
    duration: 3500,
    // News about money come first.
    canWait: true,
    onTap: () => {
      trackAchievementNotificationTap(title);
      openPage("AchievementDetailsPage", { achievementKey: id });
    },
  };
  toastQueue.show(toast);
  return () => toastQueue.dismiss(toast);
}
