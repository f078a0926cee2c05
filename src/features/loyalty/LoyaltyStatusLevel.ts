import { cmsMedia } from "@/core/content/cmsMedia";
import { cmsItem, cmsList } from "@/core/content/cmsSchemas";
import { cmsPartnerApiBase } from "@/core/content/cmsUrls";
import { fetchCmsList } from "@/core/content/fetchCmsList";
import { at, integer, object, text } from "@/core/parsing/schemas";

/** The medals that the app draws for levels without a picture from the site. */
export type LevelMedal = "bronze" | "silver" | "gold" | "platinum" | "diamond";

interface LoyaltyLevelStyle {
  readonly medal: LevelMedal;
  /** A text key. */
  readonly title: string;
}

/** A status that players reach by the points of a month. */
export interface LoyaltyStatusLevel extends LoyaltyLevelStyle {
  readonly id: number;
  /** URL of the site's picture for the level. If it's empty, the app shows the medal. */
  readonly image: string;
  readonly minPoint: number;
  readonly maxPoint: number;
}

const styleOf = (medal: LevelMedal, name: string = medal): LoyaltyLevelStyle => ({
  medal,
  title: `LOYALTY_PROGRAM.LEVEL.${name.toUpperCase()}`,
});

const bronze = styleOf("bronze");

const styles: ReadonlyMap<string, LoyaltyLevelStyle> = new Map([
  ["silver", styleOf("silver")],
  ["gold", styleOf("gold")],
  ["platin", styleOf("platinum")],
  ["platinum", styleOf("platinum")],
  ["diamond", styleOf("diamond")],
  ["vip", styleOf("diamond", "vip")],
]);

/**
 * The style of a level by its name, in upper or lower case. Unknown names look like the lowest level.
 */
export const loyaltyLevelStyleFor = (name: string): LoyaltyLevelStyle =>
  styles.get(name.toLowerCase()) ?? bronze;

const readSiteLevel = cmsItem({
  id: integer(),
  alias: text(),
  src: cmsMedia,
  minPoint: integer(),
  maxPoint: integer(),
});

const readSiteLevels = cmsList((raw, path): LoyaltyStatusLevel => {
  const { alias, src: image, ...level } = readSiteLevel(raw, path);
  return { ...level, ...loyaltyLevelStyleFor(alias), image };
});

export const fetchLoyaltyStatusLevels = async (signal: AbortSignal) =>
  readSiteLevels(
    await fetchCmsList(`${cmsPartnerApiBase()}/loyalty-points`, signal),
    "loyalty levels",
  );

const readBackendLevel = object({
  id: at("Id", integer()),
  name: at("Name", text()),
  minPoint: at("MinPoint", integer()),
  maxPoint: at("MaxPoint", integer()),
});

/** The backend's levels have no pictures: their names choose the medals. */
export const parseBackendStatusLevels = cmsList((raw, path): LoyaltyStatusLevel => {
  const { name, ...level } = readBackendLevel(raw, path);
  return { ...level, ...loyaltyLevelStyleFor(name), image: "" };
});
