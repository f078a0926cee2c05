import { perPlatform, type ValueOf } from "../parsing/kinds";
import { flag, text } from "./settingKinds";
import { siteConfig } from "./siteConfig";

const read = perPlatform({ enabled: flag(), trKey: text(), link: text() });

export type ShareAppSettings = ValueOf<typeof read>;

/** The link that a player may share, and the key of the text that goes with it. */
export function readShareAppSettings(): ShareAppSettings {
  return read(siteConfig().features.shareApp, "features.share_app");
}
