import type { GameModel } from "./GameModel";
import type { MarketModel } from "./MarketModel";

/** Which of a game's main markets a list shows. */
export type HeadMarketFilter = "winner" | "handicap" | "total";

export const headMarketFilters: readonly HeadMarketFilter[] = ["winner", "handicap", "total"];

const displayKeys = { winner: "WINNER", handicap: "HANDICAP", total: "TOTALS" };

export const findHeadMarket = (
  { markets }: GameModel,
  filter: HeadMarketFilter,
): MarketModel | undefined =>
  markets.find(
    ({ displayKey, displaySubKey }) =>
      displayKey === displayKeys[filter] && displaySubKey === "MATCH",
  );
