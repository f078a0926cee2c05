import type { ListedGame } from "@/core/sport/compareGames";
import type { GameListSubscription } from "@/core/sport/GameListSubscription";
import type { Disposer } from "@/core/state/Disposer";
import { atTime } from "@/core/time/atTime";

/**
 * In seconds. If a new race seems to have started earlier, the phone's clock is fast: by the backend's, the
 * race is still ahead.
 */
const tolerance = 60;

/** A race at its start time, which may be put off. */
export const startOf = ({ id, startTs }: ListedGame) => `${id} at ${startTs}`;

/**
 * Calls back each time that one of these races has started: the backend sends nothing until it's over.
 * They must be sorted by start.
 */
export function watchStarts(
  races: GameListSubscription,
  onStart: (race: ListedGame) => void,
): Disposer {
  let watched: GameListSubscription["games"] = [];
  /** Whether each race that was ever listed has yet to start. */
  const isAhead = new Map<string, boolean>();
  let stopWaiting: Disposer = () => undefined;
  const wait = () => {
    stopWaiting();
    watched = races.games;
    const earliest = Date.now() / 1000 - tolerance;
    for (const race of watched) {
      if (!isAhead.has(startOf(race))) isAhead.set(startOf(race), race.startTs >= earliest);
    }
    const next = watched.find((race) => isAhead.get(startOf(race)));
    // In its first second, a race still counts as the next one.
    stopWaiting = next ? atTime((next.startTs + 1) * 1000, () => tell(next)) : () => undefined;
  };
  const tell = (race: ListedGame) => {
    isAhead.set(startOf(race), false);
    onStart(race);
    wait();
  };
  const stopListening = races.addListener(() => races.games !== watched && wait());
  return () => {
    stopListening();
    stopWaiting();
  };
}
