/*
 * Shows the cookie alert if the brand's start values ask for it, until the player has confirmed it
 * once.
 */
import { startValues } from "@/core/brand/startValues";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import type { Preferences } from "@/core/platform/Preferences";

const key = "COOKIE_ALERT_WAS_SHOWN";

export function showCookieAlertOnce(preferences: Preferences) {
  if (!startValues.hasCookieAlert || preferences.read(key, false)) return;
  showAlert(translate("COOKIE_ALERT.TITLE"), {
    subtitle: translate("COOKIE_ALERT.SUB_TITLE"),
    primaryAction: {
      label: translate("COOKIE_ALERT.BUTTON_CONFIRM"),
      style: "ok",
      // Saved on confirmation, not on display, so an alert left unconfirmed is shown again by a
      // later call.
      onPressed: () => preferences.save(key, true),
    },
  });
}
