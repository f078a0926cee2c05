import type { CmsBadge } from "./CmsBadge";

/** The minimum and maximum bet in one currency. */
export interface CasinoDudLimit {
  /** The currency's code, as the catalogue has it. */
  readonly currency: string;
  readonly min: number;
  readonly max: number;
}

export interface CasinoGameModes {
  readonly realMode: boolean;
  readonly funMode: boolean;
}

/** A game of the casino catalogue, whichever list it came with. */
export interface CasinoGame {
  readonly id: string;
  /** The id that opens the game. */
  readonly externalId: string;
  readonly categories: readonly string[];
  readonly provider: string;
  readonly providerTitle: string;
  /** Without it, there's no button to play. */
  readonly modes?: CasinoGameModes;
  readonly name: string;
  /** Empty where there is none. */
  readonly image: string;
  readonly fallbackImage?: string;
  readonly extraCategoryId: string;
  readonly extraCategoryTitle?: string;
  readonly badges: readonly CmsBadge[];
  readonly dudLimits: readonly CasinoDudLimit[];
}

/**
 * Categories of the catalogue that don't belong to the casino: virtual sports, the site's "Games", and
 * TV games. They have their own pages, also on sites without a casino.
 */
const otherProducts = ["35", "36", "54"];

export const isOfCasino = ({ categories }: CasinoGame): boolean =>
  !categories.some((category) => otherProducts.includes(category));

/** The game's category for analytics. */
export const casinoCategoryOf = ({ categories }: CasinoGame): string =>
  categories[0] ?? "live_casino_other";
