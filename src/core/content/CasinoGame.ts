import type { CmsBadge } from "./CmsBadge";

/** Bets from and to, in one currency. */
export interface CasinoDudLimit {
  /** Its code; whatever the catalogue wrote there. */
  readonly currency: string;
  readonly min: number;
  readonly max: number;
}

/** How a game can be played. */
export interface CasinoGameModes {
  readonly realMode: boolean;
  readonly funMode: boolean;
}

/** A game of the casino catalogue, whichever list it came with. */
export interface CasinoGame {
  readonly id: string;
  /** What the game is opened with. */
  readonly externalId: string;
  /** Keys of the categories that it belongs to. */
  readonly categories: readonly string[];
  readonly provider: string;
  readonly providerTitle: string;
  /** Without any, nothing offers to play it. */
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

/** Virtual sports, small games and TV games have pages of their own, and stay where there's no casino. */
const otherProducts = ["35", "36", "54"];

export const isOfCasino = ({ categories }: CasinoGame): boolean =>
  !categories.some((category) => otherProducts.includes(category));

/** Under which the statistics count a game. */
export const casinoCategoryOf = ({ categories }: CasinoGame): string =>
  categories[0] ?? "live_casino_other";
