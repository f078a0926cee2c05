import { useEffect, useState } from "react";
import { reportError } from "@/core/diagnostics/reportError";
import { areNotificationsAllowed } from "@/core/platform/notificationPermission";
import { useIsInForeground } from "@/core/platform/useIsInForeground";

/** Whether the phone lets messages through. The player changes it outside the app, and comes back. */
export function useAreNotificationsAllowed(): boolean {
  const isInForeground = useIsInForeground();
  const [isAllowed, setAllowed] = useState(false);
  useEffect(() => {
    if (!isInForeground) return;
    areNotificationsAllowed().then(setAllowed, (error) => reportError(error, "notifications"));
  }, [isInForeground]);
  return isAllowed;
}
