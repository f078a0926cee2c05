import type { EventModel } from "@/core/sport/EventModel";
import type { RaceRunnerModel } from "@/features/sport/event/RaceInfoModel";

/**
 * What a horse or a greyhound wears. The race's card tells it, or else the prices; its place in the list
 * only serves where neither does: that's another one once somebody is withdrawn.
 */
export const runnerNumber = (
  info: RaceRunnerModel | undefined,
  { originalOrder }: EventModel,
  place: number,
): number => info?.runnerNum || originalOrder || place;
