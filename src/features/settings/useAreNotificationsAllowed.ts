import { useEffect, useState } from "react";
import { reportError } from "@/core/diagnostics/reportError";
import {
  areNotificationsAllowed,
  readNotificationsAllowed,
} from "@/core/platform/notificationPermission";
import { useIsInForeground } from "@/core/platform/useIsInForeground";

/**
 * Whether the phone's settings let notifications through; `undefined` until that is known, in a moment.
 * Checked again whenever the app returns to the foreground, since the player changes it outside.
 */
export function useAreNotificationsAllowed(): boolean | undefined {
  const isInForeground = useIsInForeground();
  const [isAllowed, setAllowed] = useState(readNotificationsAllowed);
  useEffect(() => {
    if (!isInForeground) return;
    areNotificationsAllowed().then(setAllowed, (error) => reportError(error, "notifications"));
  }, [isInForeground]);
  return isAllowed;
}
