import type { GameModel } from "./GameModel";
import type { MarketModel } from "./MarketModel";

/** Which main market the cards of a list show. */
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

/** The first of these markets with two or three outcomes; "winner" if there is none. */
export const findOpenFilter = (game: GameModel): HeadMarketFilter =>
  headMarketFilters.find((filter) => {
    const count = findHeadMarket(game, filter)?.events.length;
    return count === 2 || count === 3;
  }) ?? "winner";
