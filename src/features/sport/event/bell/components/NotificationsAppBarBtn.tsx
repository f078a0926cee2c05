/*
 * Draws a bell in the app bar that switches notifications for a set of games as one. Whether it is
 * on comes from the subscriptions controller, and a tap asks that controller for the opposite, so
 * the button keeps no state of its own. Without a login, a tap leads to the login alert instead.
 */
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { AppBarIconButton } from "@/shell/app_bar/AppBarIconButton";
import { askForLogin } from "../../askForLogin";
import { NotificationSubscriptionsController } from "../NotificationSubscriptionsController";

/** Rings when these games are over. One of them is enough for the bell to be on. */
export function NotificationsAppBarBtn({ gameIds }: { readonly gameIds: readonly number[] }) {
  const session = useController(UserSessionController);
  const subscriptions = useController(NotificationSubscriptionsController);
  // While this is true, a tap passes false for the whole list, not just for the games that are on.
  const isSubscribed = useController(NotificationSubscriptionsController, (all) =>
    all.isSubscribed(gameIds),
  );
  const { enabled, options } = siteConfig().features.subscribeNotifications;
  if (!enabled || !options.gameView.enabled) return null;
  return (
    <AppBarIconButton
      icon="bell"
      isPicked={isSubscribed}
      label={translate("NOTIFICATIONS.BELL")}
      onTap={() =>
        session.isLoggedIn
          ? subscriptions.setSubscribed(gameIds, !isSubscribed)
          : askForLogin("CHAT")
      }
      testID={`NotificationsAppBarBtn_BellIcon_(isSubscribed=${isSubscribed})`}
    />
  );
}
