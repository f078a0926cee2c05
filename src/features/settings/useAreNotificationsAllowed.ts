import { useEffect, useState } from "react";
import { reportError } from "@/core/diagnostics/reportError";
import {
  areNotificationsAllowed,
  readNotificationsAllowed,
} from "@/core/platform/notificationPermission";
import { useIsInForeground } from "@/core/platform/useIsInForeground";

/**
 * Whether the phone lets messages through; nothing until that is known, in a moment. The player changes
 * it outside the app, and comes back.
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
