import { askForLogin } from "@/core/navigation/askForLogin";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { NotificationSubscriptionsController } from "../NotificationSubscriptionsController";

/**
 * Whether the player is notified when these games are over. One of them is enough for the bell to be on.
 */
export function useBell(gameIds: readonly number[]) {
  const session = useController(UserSessionController);
  const subscriptions = useController(NotificationSubscriptionsController);
  const isOn = useController(NotificationSubscriptionsController, (all) =>
    all.isSubscribed(gameIds),
  );
  const toggle = () => {
    if (session.isLoggedIn) subscriptions.setSubscribed(gameIds, !isOn);
    else askForLogin("CHAT");
  };
  return { isOn, toggle };
}
