import type { EventModel } from "@/core/sport/EventModel";
import type { GameModel } from "@/core/sport/GameModel";
import { findHeadMarket } from "@/core/sport/HeadMarketFilter";
import { isOffered } from "@/core/sport/isOffered";

export interface SwipePick {
  readonly event: EventModel;
  readonly marketName: string;
  readonly name: string;
}

/** What a card offers, and what a swipe adds: that the first team wins. Nothing while it's closed. */
export function findSwipePick(game: GameModel): SwipePick | undefined {
  const market = findHeadMarket(game, "winner");
  const event = market?.events.find(({ type }) => type === "P1");
  if (!market || !event || !isOffered(event) || game.fields.isBlocked) return undefined;
  return { event, marketName: market.name, name: game.fields.team1Name };
}
