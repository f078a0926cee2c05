import { siteConfig } from "@/core/config/siteConfig";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import type { Preferences } from "@/core/platform/Preferences";
import { geoData } from "@/core/session/geo";

/** Whether the player agreed; absent until they have answered. */
export const gdprConsentKey = "GDPR_CONSENT";

/** Players in the EU are asked once whether their visits may be attributed to campaigns. */
export function askForGdprConsent(preferences: Preferences) {
  const isAnswered = preferences.has(gdprConsentKey);
  if (isAnswered || !geoData().isUserFromEu || !siteConfig().analytics.appsflyer.enabled) return;
  showAlert(translate("GDPR_ALERT.TITLE"), {
    subtitle: translate("GDPR_ALERT.DESCRIPTION"),
    primaryAction: {
      label: translate("GDPR_ALERT.BUTTON.OK"),
      style: "ok",
      onPressed: () => preferences.save(gdprConsentKey, true),
    },
    lastAction: {
      label: translate("GDPR_ALERT.BUTTON.CANCEL"),
      style: "cancel",
      onPressed: () => preferences.save(gdprConsentKey, false),
    },
  });
}
