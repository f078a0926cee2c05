import type { GameModel } from "@/core/sport/GameModel";
import type { MarketModel } from "@/core/sport/MarketModel";

/** Which of a game's main markets a list shows. */
export type HeadMarketFilter = "winner" | "handicap" | "total";

export const headMarketFilters: readonly HeadMarketFilter[] = ["winner", "handicap", "total"];

const displayKeys = { winner: "WINNER", handicap: "HANDICAP", total: "TOTALS" };

export const findHeadMarket = (
  { markets }: GameModel,
  filter: HeadMarketFilter,
): MarketModel | undefined => markets.find(({ displayKey }) => displayKey === displayKeys[filter]);

/** The main markets of a game, for the queries of the lists. */
export const headMarketCondition = {
  "@or": [
    { display_key: "WINNER", display_sub_key: "MATCH" },
    { display_key: "HANDICAP", display_sub_key: "MATCH", main_order: 1 },
    { display_key: "TOTALS", display_sub_key: "MATCH", main_order: 1 },
  ],
};
