import { useState } from "react";
import type { GameModel } from "@/core/sport/GameModel";
import {
  findHeadMarket,
  findOpenFilter,
  type HeadMarketFilter,
} from "@/core/sport/HeadMarketFilter";
import type { MarketModel } from "@/core/sport/MarketModel";

/**
 * The market on a game card: the one that the player has chosen for the whole list, or else the first
 * one that is open when the card mounts, or opens later. It stays, since otherwise the prices of another
 * market could appear under the finger.
 */
export function useHeadMarket(game: GameModel, chosen?: HeadMarketFilter): MarketModel | undefined {
  const gameId = game.fields.id;
  const [own, setOwn] = useState(() => ({ gameId, filter: findOpenFilter(game) }));
  // Chooses again while none is open, and when the list has recycled the card for another game.
  const filter = own.gameId === gameId && own.filter ? own.filter : findOpenFilter(game);
  if (own.gameId !== gameId || own.filter !== filter) setOwn({ gameId, filter });
  return findHeadMarket(game, chosen ?? filter ?? "winner");
}
