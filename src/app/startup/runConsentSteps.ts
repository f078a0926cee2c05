import { appsFlyerAnalytic } from "@/core/analytics/AppsFlyerAnalytic";
import { reportError } from "@/core/diagnostics/reportError";
import { askForNotifications } from "@/core/platform/notificationPermission";
import { outsideServices } from "@/core/platform/outsideServices";
import type { Preferences } from "@/core/platform/Preferences";
import { askForTracking } from "@/core/platform/trackingAuthorization";
import { geoData } from "@/core/session/geo";
import { gdprConsentKey } from "./askForGdprConsent";

/**
 * Asks for what the phone's owner has to allow, and starts what depends on it. It takes as long as
 * the owner thinks about it, and whatever they say, the app goes on: nobody waits for this.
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
  // A refusal holds, even where it can't be found out today in which country the player is.
  const isRefused = preferences.has(gdprConsentKey) && !isGiven;
  if (!geoData().isUserFromEu && !isRefused) return { isSubjectToGdpr: false };
  return { isSubjectToGdpr: true, forDataUsage: isGiven, forAdsPersonalization: isGiven };
}
