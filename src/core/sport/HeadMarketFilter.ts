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

/** The first of these markets that has two or three outcomes; that of the winner if all are closed. */
export const findOpenFilter = (game: GameModel): HeadMarketFilter =>
  headMarketFilters.find((filter) => {
    const count = findHeadMarket(game, filter)?.events.length;
    return count === 2 || count === 3;
  }) ?? "winner";
