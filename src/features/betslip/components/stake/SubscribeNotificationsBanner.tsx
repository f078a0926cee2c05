/*
 * Connects the bell state of a bet's games to one switch row, whose info button explains the
 * notification in an alert.
 */
import { memo } from "react";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { useBell } from "@/features/notices/bell/components/useBell";
import { DudSwitcherParameterWidget } from "./DudSwitcherParameterWidget";

/** A row with a bell: subscribes to a notification when the bet's games are over. */
export const SubscribeNotificationsBanner = memo(function SubscribeNotificationsBanner({
  gameIds,
}: {
  /**
   * `memo` compares this array by reference, so a caller that builds a new one on each render
   * loses the benefit.
   */
  readonly gameIds: readonly number[];
}) {
  // One state and one toggle stand for all the games together.
  const { isOn, toggle } = useBell(gameIds);
  const title = translate("NOTIFICATIONS.SUBSCRIBE_FOR_NOTIFICATION.TITLE");
  return (
    <DudSwitcherParameterWidget
      title={title}
      icon="bell"
      isOn={isOn}
      onChanged={toggle}
      onInfo={() =>
        showAlert(title, {
          subtitle: translate("NOTIFICATIONS.SUBSCRIBE_FOR_NOTIFICATION.SUBTITLE"),
        })
      }
    />
  );
});
