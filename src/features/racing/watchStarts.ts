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
  const seen = new Set<string>();
  const ahead = new Set<string>();
  let stopWaiting: Disposer = () => undefined;
  const wait = () => {
    stopWaiting();
    watched = races.games;
    for (const race of watched) {
      const isLate = race.startTs < Date.now() / 1000 - tolerance;
      if (!seen.has(startOf(race)) && !isLate) ahead.add(startOf(race));
      seen.add(startOf(race));
    }
    const next = watched.find((race) => ahead.has(startOf(race)));
    // In its first second, a race still counts as the next one.
    stopWaiting = next ? atTime((next.startTs + 1) * 1000, () => tell(next)) : () => undefined;
  };
  const tell = (race: ListedGame) => {
    ahead.delete(startOf(race));
    onStart(race);
    wait();
  };
  const stopListening = races.addListener(() => races.games !== watched && wait());
  return () => {
    stopListening();
    stopWaiting();
  };
}
