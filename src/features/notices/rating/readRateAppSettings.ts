import { flag, integer, perPlatform, type ValueOf } from "@/core/config/kinds";
import { siteConfig } from "@/core/config/siteConfig";

const read = perPlatform({
  enabled: flag(),
  minDays: integer(7), // from the first start on
  remindDays: integer(7), // after "later"
  minLaunches: integer(),
  remindLaunches: integer(),
});

export type RateAppSettings = ValueOf<typeof read>;

/** Whether and when the site has players asked what they think of the app. */
export const readRateAppSettings = (): RateAppSettings =>
  read(siteConfig().features.rateApp, "features.rate_app");
