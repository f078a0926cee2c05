/*
 * Checks that sharing settings come from the running platform's own entry, and from Android's
 * where that is absent.
 */
import { expect, test } from "@jest/globals";
import { runningPlatform } from "@/core/platform/runningPlatform";
import { readShareAppSettings } from "./readShareAppSettings";
import { setSiteConfigJson } from "./siteConfig";

// The last row shows that an own entry wins even when it's switched off.
test.each([
  ["Android's entry", { android: { enabled: true } }, true],
  ["none", {}, false],
  ["its own entry", { android: { enabled: true }, [runningPlatform]: { enabled: false } }, false],
])("a phone shares the app by %s", (_, share_app, enabled) => {
  setSiteConfigJson({ features: { share_app } });
  expect(readShareAppSettings().enabled).toBe(enabled);
});
