import { appsFlyerAnalytic } from "@/core/analytics/AppsFlyerAnalytic";
import { reportError } from "@/core/diagnostics/reportError";
import { askForNotifications } from "@/core/platform/notificationPermission";
import { outsideServices } from "@/core/platform/outsideServices";
import type { Preferences } from "@/core/platform/Preferences";
import { askForTracking } from "@/core/platform/trackingAuthorization";
import { geoData } from "@/core/session/geo";
import { gdprConsentKey } from "./askForGdprConsent";

/**
 * Asks for permissions and consent, and starts what depends on them. Don't await it: it takes as long as
 * the player thinks about it, and the app goes on whatever they answer.
 */
export async function runConsentSteps(preferences: Preferences) {
  const step = (name: string, action: () => unknown) =>
    Promise.resolve()
      .then(action)
      .catch((error) => reportError(error, name));

  await Promise.all([
    step("crash reports", () => outsideServices().crashReports.startCollecting()),
    step("notifications", askForNotifications),
    step("tracking authorization", askForTracking),
  ]);
  await appsFlyerAnalytic.initialize(readAttributionConsent(preferences));
}

function readAttributionConsent(preferences: Preferences) {
  const isGiven = preferences.read(gdprConsentKey, false);
  // A refusal holds, even if the player's country can't be determined today.
  const isRefused = preferences.has(gdprConsentKey) && !isGiven;
  if (!geoData().isUserFromEu && !isRefused) return { isSubjectToGdpr: false };
  return { isSubjectToGdpr: true, forDataUsage: isGiven, forAdsPersonalization: isGiven };
}
