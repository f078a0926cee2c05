import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { openAppSettings } from "@/core/platform/openAppSettings";

/**
 * Reports when the phone refuses a page camera or microphone without a prompt: the player has denied
 * them for good. A refusal this quick can't be an answer to a prompt.
 */
export const refusalWatch = {
  name: "capture.refused",
  script: `
const devices = navigator.mediaDevices;
const ask = devices?.getUserMedia;
if (ask) devices.getUserMedia = async (wishes) => {
  const start = Date.now();
  try {
    return await ask.call(devices, wishes);
  } catch (error) {
    if (error.name === "NotAllowedError" && Date.now() - start < 200) callApp("capture.refused");
    throw error;
  }
};`,
};

/** Leads to the phone's settings, where the player can change their mind. */
export const showPermissionsRequiredAlert = () =>
  showAlert(translate("PERMISSIONS_REQUIRED.TITLE"), {
    subtitle: translate("PERMISSIONS_REQUIRED.SUB_TITLE"),
    primaryAction: {
      label: translate("PERMISSIONS_REQUIRED.OPEN_SETTINGS"),
      style: "ok",
      onPressed: openAppSettings,
    },
    lastAction: { label: translate("PERMISSIONS_REQUIRED.CANCEL"), style: "ok" },
  });
