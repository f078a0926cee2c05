import type { EventModel } from "@/core/sport/EventModel";
import type { RaceRunnerModel } from "@/features/sport/event/RaceInfoModel";

/**
 * The number that a horse or greyhound wears, from the race card or else from the prices. The position
 * in the list is the last resort: it changes when a runner is withdrawn.
 */
export const runnerNumber = (
  info: RaceRunnerModel | undefined,
  { originalOrder }: EventModel,
  place: number,
): number => info?.runnerNum || originalOrder || place;
