import { useEffect, useState } from "react";
import { useNotifier } from "@/core/state/useNotifier";
import { after } from "@/core/time/timers";
import type { GameSubscriptionController } from "@/features/sport/event/GameSubscriptionController";
import { racingTypes } from "../racingTypes";

/** Milliseconds. Prices wait no longer for the names of jockeys. */
const longestWait = 1500;

/**
 * Whether the racing feed is about to tell more of the horses: their rows grow with it, and prices would
 * move under a finger.
 */
export function useAwaitedRaceInfo(page: GameSubscriptionController): boolean {
  const isOnItsWay = useNotifier(
    page,
    ({ game, raceInfo }) => !raceInfo && game?.fields.sport.id === racingTypes.horseRacing,
  );
  const [isLate, setLate] = useState(false);
  useEffect(() => after(longestWait, () => setLate(true)), []);
  return isOnItsWay && !isLate;
}
