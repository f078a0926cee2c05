import { flag, integer } from "@/core/config/settingKinds";
import { siteConfig } from "@/core/config/siteConfig";
import { isMap } from "@/core/parsing/isMap";
import type { ValueOf } from "@/core/parsing/kinds";
import { readEach } from "@/core/parsing/readEach";
import { runningPlatform } from "@/core/platform/runningPlatform";

const settings = {
  enabled: flag(),
  minDays: integer(7), // from the first start on
  remindDays: integer(7), // after "later"
  minLaunches: integer(),
  remindLaunches: integer(),
};

export type RateAppSettings = ValueOf<typeof settings>;

/** Whether and when the site has players asked what they think of the app. */
export function readRateAppSettings(): RateAppSettings {
  const found = siteConfig().features.rateApp[runningPlatform];
  return readEach(settings, isMap(found) ? found : {}, "features.rate_app");
}
