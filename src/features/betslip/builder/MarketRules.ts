import type { EventModel } from "@/core/sport/EventModel";
import type { MarketModel } from "@/core/sport/MarketModel";

/** What a bet builder makes of a game's markets. */
export interface MarketRules {
  /** The player builds a bet: what doesn't go together is left out. */
  readonly isBuilding: boolean;
  isListed(market: MarketModel): boolean;
  /** Whether the outcome can be picked. */
  isOpen(event: EventModel): boolean;
  /** Whether the market's outcomes go together with others of the game. */
  isBuildable(market: BuilderMarket): boolean;
  /** Each tab says how many kinds of markets go together. */
  readonly hasCounts: boolean;
}

export type BuilderMarket = Pick<MarketModel, "marketType" | "isAvailableForBetBuilder">;
