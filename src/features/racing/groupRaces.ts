/*
 * Splits a list of races into one sublist per competition or per region.
 */
import type { ListedGame } from "@/core/sport/compareGames";
import { groupBy } from "@/core/sport/groupBy";

type Races = readonly ListedGame[];

export const groupByMeeting = (races: Races): readonly Races[] => [
  ...groupBy(races, ({ competition }) => competition.id).values(),
];

/**
 * Regions come in ascending `order`; those with equal orders stay as grouped.
 */
export const groupByRegion = (races: Races): readonly Races[] =>
  [...groupBy(races, ({ region }) => region.id).values()].sort(
    ([one], [other]) => (one?.region.order ?? 0) - (other?.region.order ?? 0),
  );
