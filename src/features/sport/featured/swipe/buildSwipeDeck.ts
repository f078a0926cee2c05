import { nextSwipeCardPicture } from "@/core/sport/catalog/nextSwipeCardPicture";
import type { ListedGame } from "@/core/sport/compareGames";

export interface SwipeCard {
  readonly gameId: number;
  /** The name of the drawing. */
  readonly picture: string;
}

/**
 * Returns a card for each game, in random order. Successive cards of one sport have different pictures.
 */
export function buildSwipeDeck(
  games: readonly ListedGame[],
  random = Math.random,
): readonly SwipeCard[] {
  const counters = new Map<number, number>();
  const once = [...new Map(games.map((game) => [game.id, game])).values()];
  return shuffle(once, random).map(({ id: gameId, sport }) => ({
    gameId,
    picture: nextSwipeCardPicture(sport.id, counters),
  }));
}

/** Fisher–Yates shuffle. */
function shuffle<Item>(items: readonly Item[], random: () => number): readonly Item[] {
  const shuffled = [...items];
  for (let last = shuffled.length - 1; last > 0; last--) {
    const other = Math.floor(random() * (last + 1));
    [shuffled[last], shuffled[other]] = [shuffled[other] as Item, shuffled[last] as Item];
  }
  return shuffled;
}
