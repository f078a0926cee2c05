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

/**
 * The first of these markets with two or three outcomes, or else the winner's with its only price;
 * undefined while there is nothing to bet on.
 */
export const findOpenFilter = (game: GameModel): HeadMarketFilter | undefined => {
  const count = (filter: HeadMarketFilter) => findHeadMarket(game, filter)?.events.length;
  return (
    headMarketFilters.find((filter) => count(filter) === 2 || count(filter) === 3) ??
    (count("winner") === 1 ? "winner" : undefined)
  );
};
