/*
 * Checks which consent runConsentSteps passes on to attribution for each mix of region and stored
 * answer, and that failing steps don't stop it. Geo state, settings and preferences are filled
 * first, then the steps run with a notification request and an attribution start that both reject.
 * The rejections must end up as reported errors, not reach the caller.
 */
import { afterEach, expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import * as notifications from "@/core/platform/notificationPermission";
import {
  type AttributionConsent,
  connectOutsideServices,
  outsideServices,
} from "@/core/platform/outsideServices";
import { geoData, setGeoData } from "@/core/session/geo";
import { FakePhone } from "~tests/FakePhone";
import { takeErrors } from "~tests/reportedErrors";
import { runConsentSteps } from "./runConsentSteps";

afterEach(() => void vi.restoreAllMocks());

/**
 * Both permissions follow the one answer. In the EU, no answer counts as a refusal.
 */
const consent = (isGiven: boolean) => ({
  isSubjectToGdpr: true,
  forDataUsage: isGiven,
  forAdsPersonalization: isGiven,
});

test.each<[isUserFromEu: boolean, answer: boolean | undefined, AttributionConsent]>([
  [true, true, consent(true)],
  [true, false, consent(false)],
  [true, undefined, consent(false)],
  [false, true, { isSubjectToGdpr: false }],
  [false, undefined, { isSubjectToGdpr: false }],
  [false, false, consent(false)],
])(
  "in the EU %j, answered %j: even after a failed question, campaigns are told %j",
  async (isUserFromEu, answer, told) => {
    setSiteConfigJson({ analitics: { appsflyer: { enabled: true } } });
    setGeoData({ ...geoData(), isUserFromEu });
    vi.spyOn(notifications, "askForNotifications").mockRejectedValue(new Error("no service"));
    // Fails, so that the next case can start attribution again: it starts only once per run.
    const start = vi.fn().mockRejectedValue(new Error("offline"));
    connectOutsideServices({ attribution: { ...outsideServices().attribution, start } });
    const { preferences } = new FakePhone();
    // Without an answer the key stays absent, which runConsentSteps tells apart from a saved
    // `false`: outside the EU, only the latter makes the player subject to GDPR.
    if (answer !== undefined) preferences.save("GDPR_CONSENT", answer);

    await runConsentSteps(preferences);
    expect(start).toHaveBeenCalledExactlyOnceWith({ key: "", appStoreId: "" }, told);
    // The order is fixed, since attribution starts only after the permission steps have settled.
    expect(takeErrors().map(({ where }) => where)).toEqual(["notifications", "attribution"]);
  },
);
