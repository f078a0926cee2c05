import type { EventModel } from "@/core/sport/EventModel";
import type { GameModel } from "@/core/sport/GameModel";
import { findHeadMarket } from "@/core/sport/HeadMarketFilter";
import { isOffered } from "@/core/sport/isOffered";

export interface SwipePick {
  readonly event: EventModel;
  readonly marketName: string;
  readonly name: string;
}

/**
 * The outcome that a card shows and a swipe adds: a win of the first team. `undefined` while it's
 * suspended.
 */
export function findSwipePick(game: GameModel): SwipePick | undefined {
  const market = findHeadMarket(game, "winner");
  const event = market?.events.find(({ type }) => type === "P1");
  if (!market || !event || !isOffered(event) || game.fields.isBlocked) return undefined;
  return { event, marketName: market.name, name: game.fields.team1Name };
}
