import { boolean, integer } from "@/core/config/settingSchemas";
import { siteConfig } from "@/core/config/siteConfig";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { readLenient } from "@/core/parsing/readLenient";
import type { Infer } from "@/core/parsing/schemas";
import { runningPlatform } from "@/core/platform/runningPlatform";

const settings = {
  enabled: boolean(),
  minDays: integer(7), // Days after the first start
  remindDays: integer(7), // Days after the answer "later"
  minLaunches: integer(),
  remindLaunches: integer(),
};

export type RateAppSettings = Infer<typeof settings>;

/** Whether and when the site asks players to rate the app. */
export function readRateAppSettings(): RateAppSettings {
  const found = siteConfig().features.rateApp[runningPlatform];
  return readLenient(settings, isJsonObject(found) ? found : {}, "features.rate_app");
}
