import { translate } from "@/core/localization/translate";
import {
  type AccessRight,
  type AccessStatus,
  accessRightStatus,
  requestAccessRight,
} from "@/core/platform/accessRights";
import { openAppSettings } from "@/core/platform/openAppSettings";
import { showAlert } from "./showAlert";

const isAllowed = (status: AccessStatus) => status === "granted" || status === "limited";

/**
 * Asks for a permission if necessary, and returns whether the app has it. After a refusal, players are
 * offered the phone's settings.
 */
export async function ensureAccessRight(right: AccessRight): Promise<boolean> {
  if (isAllowed(await accessRightStatus(right))) return true;
  if (isAllowed(await requestAccessRight(right))) return true;
  showAlert(translate("COMPONENTS.FILE_PICKER.PERMISSION_ERROR.TITLE"), {
    primaryAction: {
      label: translate("COMPONENTS.FILE_PICKER.PERMISSION_ERROR.SETTINGS"),
      style: "constructive",
      onPressed: openAppSettings,
    },
    lastAction: {
      label: translate("COMPONENTS.FILE_PICKER.PERMISSION_ERROR.DECLINE"),
      style: "ok",
    },
  });
  return false;
}
