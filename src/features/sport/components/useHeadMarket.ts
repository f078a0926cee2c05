import { useState } from "react";
import type { GameModel } from "@/core/sport/GameModel";
import {
  findHeadMarket,
  findOpenFilter,
  type HeadMarketFilter,
} from "@/core/sport/HeadMarketFilter";
import type { MarketModel } from "@/core/sport/MarketModel";

/**
 * The market that a game card shows: the kind that the player has chosen for the whole list. Without a
 * choice, it's the first kind that is open when the card mounts, and it stays: another market's prices
 * would appear under a finger.
 */
export function useHeadMarket(game: GameModel, chosen?: HeadMarketFilter): MarketModel | undefined {
  const gameId = game.fields.id;
  const [own, setOwn] = useState(() => ({ gameId, filter: findOpenFilter(game) }));
  // Long lists use a card again for another game.
  if (own.gameId !== gameId) setOwn({ gameId, filter: findOpenFilter(game) });
  return findHeadMarket(game, chosen ?? own.filter);
}
