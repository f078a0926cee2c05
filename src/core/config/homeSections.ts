import { list, type Schema, snakeCase } from "../parsing/schemas";
import { text } from "./settingSchemas";
import { warnOfUnknownName } from "./warnOfUnknownName";

/** All sections that the home page can have, in their default order. */
export const homeSectionKeys = [
  "cmsNotifications",
  "friendsSystem",
  "multiWallet",
  "banners",
  "stories",
  "runningJackpots",
  "olympics",
  "cmsMenu",
  "advancedLoyalty",
  "bonusPie",
  "investBook",
  "upcomingEvents",
  "recentCasinoGames",
  "recommendedMatches",
  "sportbookEvents",
  "popularMatches",
  "nationalEvents",
  "boostedBets",
  "favoriteSports",
  "aiRecommendedSlots",
  "favoriteCasino",
  "topSlots",
  "topTableGames",
  "recommendedSlots",
  "footerFirst",
  "partnersList",
  "paymentsList",
  "infoBannerFooter",
  "footer",
] as const;

export type HomeSectionKey = (typeof homeSectionKeys)[number];

/** Finds a section by its name in the site configuration, such as "cms_menu". */
export function homeSectionByKey(key: string): HomeSectionKey | undefined {
  return homeSectionKeys.find((section) => snakeCase(section) === key);
}

/** The sections in the order of the site configuration, each once, without those that don't exist. */
export const homeSectionList: Schema<readonly HomeSectionKey[]> = (raw, path) =>
  [...new Set(list(text())(raw, path))].flatMap(
    (key) => homeSectionByKey(key) ?? warnOfUnknownName(path, key, homeSectionKeys.map(snakeCase)),
  );
