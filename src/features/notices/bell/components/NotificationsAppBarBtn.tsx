/*
 * Shows a bell in the app bar that reflects and toggles the subscription to the given games.
 */
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { AppBarIconButton } from "@/page_frame/app_bar/AppBarIconButton";
import { useBell } from "./useBell";

/** A bell to be notified when these games are over. */
export function NotificationsAppBarBtn({ gameIds }: { readonly gameIds: readonly number[] }) {
  // Has to stay above the early return, as React needs the same hooks in each render. The button
  // needs both the feature and its game view option.
  const { isOn, toggle } = useBell(gameIds);
  const { enabled, options } = siteConfig().features.subscribeNotifications;
  if (!enabled || !options.gameView.enabled) return null;
  return (
    <AppBarIconButton
      icon="bell"
      isPicked={isOn}
      label={translate("NOTIFICATIONS.BELL")}
      onTap={toggle}
      testID={`NotificationsAppBarBtn_BellIcon_(isSubscribed=${isOn})`}
    />
  );
}
