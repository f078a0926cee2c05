import type { ListedGame } from "@/core/sport/compareGames";

type Races = readonly ListedGame[];

/** In the order in which the groups first appear. */
function groupBy(races: Races, idOf: (race: ListedGame) => number): readonly Races[] {
  const groups = new Map<number, ListedGame[]>();
  for (const race of races) {
    const group = groups.get(idOf(race));
    if (group) group.push(race);
    else groups.set(idOf(race), [race]);
  }
  return [...groups.values()];
}

export const groupByMeeting = (races: Races) => groupBy(races, ({ competition }) => competition.id);

export const groupByRegion = (races: Races) =>
  [...groupBy(races, ({ region }) => region.id)].sort(
    ([one], [other]) => (one?.region.order ?? 0) - (other?.region.order ?? 0),
  );
