import { list, type Schema } from "../parsing/schemas";
import { text } from "./settingSchemas";
import { warnOfUnknownName } from "./warnOfUnknownName";

const mainTabs = [
  "top",
  "live",
  "prematch",
  "sport",
  "coupon",
  "poker",
  "casino",
  "slots",
  "liveCasino",
  "racing",
  "games",
  "promotions",
  "dud_history",
] as const;

export type MainTab = (typeof mainTabs)[number];

/** Finds the tab of this name, in whatever case it is written. */
export function mainTabByKey(key: string): MainTab | undefined {
  return mainTabs.find((tab) => tab.toLowerCase() === key.toLowerCase());
}

/**
 * The tabs in the order of the site configuration, without those that don't exist. Only the top page if
 * the setting is missing.
 */
export const mainTabList: Schema<readonly MainTab[]> = (raw, path) =>
  list(text())(raw ?? ["top"], path).flatMap(
    (key) => mainTabByKey(key) ?? warnOfUnknownName(path, key, mainTabs),
  );
