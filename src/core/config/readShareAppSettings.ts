import { type Infer, perPlatform } from "../parsing/schemas";
import { boolean, text } from "./settingSchemas";
import { siteConfig } from "./siteConfig";

const read = perPlatform({ enabled: boolean(), trKey: text(), link: text() });

export type ShareAppSettings = Infer<typeof read>;

/** The link that a player may share, and the key of the text that goes with it. */
export function readShareAppSettings(): ShareAppSettings {
  return read(siteConfig().features.shareApp, "features.share_app");
}
