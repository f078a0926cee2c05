import { runningPlatform } from "@/core/platform/runningPlatform";
import { type Infer, object } from "../parsing/schemas";
import { boolean, text } from "./settingSchemas";
import { siteConfig } from "./siteConfig";

const read = object({ enabled: boolean(), trKey: text(), link: text() });

export type ShareAppSettings = Infer<typeof read>;

/** The link that a player may share, and the key of the text that goes with it. */
export function readShareAppSettings(): ShareAppSettings {
  const { [runningPlatform]: own, android } = siteConfig().features.shareApp;
  // Some sites have an entry for Android alone, and mean all phones.
  return read(own ?? android, "features.share_app");
}
