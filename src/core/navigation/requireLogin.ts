import { trackLoginPopupButton, trackLoginRequiredPopup } from "@/core/analytics/shellEvents";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { currentUserId } from "@/core/session/currentUserId";
import { openLoginPage } from "./loginPages";

/**
 * Runs the action for a player who is logged in, and for others once they have logged in. `place`
 * says where the request comes from, for the statistics.
 */
export function requireLogin(action: () => void, place: string, isLoginNeeded = true) {
  trackLoginRequiredPopup(place);
  if (!isLoginNeeded || currentUserId()) return action();
  showAlert(translate("FUATURE_UNLOGIN_BLOCKED_ALERT.TITLE"), {
    subtitle: translate("FUATURE_UNLOGIN_BLOCKED_ALERT.SUBTITLE"),
    primaryAction: {
      label: translate("FUATURE_UNLOGIN_BLOCKED_ALERT.LOGIN_BUTTON"),
      style: "ok",
      onPressed: () => {
        trackLoginPopupButton();
        openLoginPage(action);
      },
    },
    lastAction: {
      // The first letter of this key's last part is Cyrillic, in every translation.
      label: translate("FUATURE_UNLOGIN_BLOCKED_ALERT.СANCEL_BUTTON"),
      style: "cancel",
    },
  });
}
