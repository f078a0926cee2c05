import type { ListedGame } from "@/core/sport/compareGames";
import type { GameListSubscription } from "@/core/sport/GameListSubscription";
import type { Disposer } from "@/core/state/Disposer";
import { atTime } from "@/core/time/atTime";

/**
 * Calls back each time that one of these races has started: the backend sends nothing until it's over.
 * They must be sorted by start.
 */
export function watchStarts(
  races: GameListSubscription,
  onStart: (race: ListedGame) => void,
): Disposer {
  let watched: GameListSubscription["games"] = [];
  let stopWaiting: Disposer = () => undefined;
  const wait = () => {
    stopWaiting();
    watched = races.games;
    const next = watched.find(({ startTs }) => startTs >= Math.floor(Date.now() / 1000));
    // In its first second, a race still counts as the next one.
    stopWaiting = next ? atTime((next.startTs + 1) * 1000, () => onStart(next)) : () => undefined;
  };
  const stopListening = races.addListener(() => races.games !== watched && wait());
  return () => {
    stopListening();
    stopWaiting();
  };
}
