import { translate } from "@/core/localization/translate";
import {
  type AccessRight,
  type AccessStatus,
  accessRightStatus,
  requestAccessRight,
} from "@/core/platform/accessRights";
import { openAppSettings } from "@/core/platform/openAppSettings";
import { watchAppVisibility } from "@/core/platform/watchAppVisibility";
import { showAlert } from "./showAlert";

const isAllowed = (status: AccessStatus) => status === "granted" || status === "limited";

/**
 * Asks for a permission if necessary, and returns whether the app has it. After a refusal, players are
 * offered the phone's settings. `onAllowed` is called if they come back from there with the permission.
 */
export async function ensureAccessRight(
  right: AccessRight,
  onAllowed?: () => void,
): Promise<boolean> {
  if (isAllowed(await accessRightStatus(right))) return true;
  if (isAllowed(await requestAccessRight(right))) return true;
  const look = async () => {
    if (isAllowed(await accessRightStatus(right))) onAllowed?.();
  };
  const title = right === "notifications" ? "NOTIFICATIONS" : "TITLE";
  showAlert(translate(`COMPONENTS.FILE_PICKER.PERMISSION_ERROR.${title}`), {
    primaryAction: {
      label: translate("COMPONENTS.FILE_PICKER.PERMISSION_ERROR.SETTINGS"),
      style: "constructive",
      onPressed: () => {
        if (onAllowed) onNextReturn(look);
        openAppSettings();
      },
    },
    lastAction: {
      label: translate("COMPONENTS.FILE_PICKER.PERMISSION_ERROR.DECLINE"),
      style: "ok",
    },
  });
  return false;
}

function onNextReturn(action: () => void) {
  let hasLeft = false;
  const stop = watchAppVisibility((isVisible) => {
    if (!isVisible) {
      hasLeft = true;
    } else if (hasLeft) {
      stop();
      action();
    }
  });
}
