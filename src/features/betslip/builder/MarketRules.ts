import type { EventModel } from "@/core/sport/EventModel";
import type { MarketModel } from "@/core/sport/MarketModel";

/** How the bet builder filters a game's list of markets. */
export interface MarketRules {
  /** The player builds a bet: what can't be combined is left out. */
  readonly isBuilding: boolean;
  isListed(market: MarketModel): boolean;
  /** Whether the outcome can be picked. */
  isOpen(event: EventModel): boolean;
  /** Whether the market's outcomes can be combined with others of the game. */
  isBuildable(market: BuilderMarket): boolean;
  /** Whether each tab shows how many kinds of markets can be combined. */
  readonly hasCounts: boolean;
}

export type BuilderMarket = Pick<MarketModel, "marketType" | "isAvailableForBetBuilder">;
