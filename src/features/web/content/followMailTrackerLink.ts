import { webPlaces } from "@/core/config/webPlaces";
import { showAlert } from "@/core/feedback/showAlert";
import { handleAppLink } from "@/core/links/handleAppLink";
import { isAddressAt } from "@/core/links/isAddressAt";
import { translate } from "@/core/localization/translate";
import { findRedirect } from "@/core/platform/findRedirect";
import { currentAuthToken } from "@/core/session/currentAuthToken";

/** Whether a link from a mail goes through a click-tracking service. */
export const isMailTrackerLink = (address: string): boolean =>
  isAddressAt(
    address,
    webPlaces.mailTrackers.map((host) => `*.${host}`),
  );

/**
 * Opens the page to which the click-tracking service redirects. The service gets the player's auth
 * token, so only call this if `isMailTrackerLink` is true.
 */
export async function followMailTrackerLink(address: string) {
  const token = currentAuthToken();
  try {
    const target = await findRedirect(address, token ? { Authorization: `Bearer ${token}` } : {});
    if (target) handleAppLink(target);
    else tell("MESSAGES.DIALOG_ALERT_TITLE", "MESSAGES.DIALOG_ALERT_BUTTON");
  } catch {
    tell(
      "WEB_VIEW_HELPER_SHOWALERT_ERROR_TITLE",
      "WEB_VIEW_HELPER_SHOWALERT_BUTTON_TEXT",
      translate("LOADING.ERROR_TEXT"),
    );
  }
}

const tell = (title: string, button: string, subtitle?: string) =>
  showAlert(translate(title), {
    subtitle,
    primaryAction: { label: translate(button), style: "ok" },
  });
