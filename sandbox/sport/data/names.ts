import { type Parts, parts, type Region, regions } from "./regions";

/**
 * How the participants of a sport are named: clubs, teams with a nickname, single players, pairs, or
 * e-sports squads.
 */
export type Naming = "clubs" | "nicknames" | "players" | "pairs" | "squads";

const nicknames =
  "Kites Ironworks Comets Lamplighters Otters Foxes Anvils Herons Drifters Badgers Sparks".split(
    " ",
  );
const squads = parts(
  "Brass Cobalt Copper Dusty Hollow Marble Neon Paper Quiet Rusty Static Tidal Umber Velvet Woolen Zigzag",
  "Badgers Comets Engines Kettles Lanterns Moths Owls Pigeons Robins Teapots Thimbles Walruses Wolves",
);
const leagues = parts(
  "Anchor Compass Copper Ember Granite Harbour Heron Juniper Lantern Orchard Quarry Windmill",
  "League Cup Division Shield Trophy",
);
const initials = "ABDEFGIJKLMNORSTV";

/** The name of a region's n-th team, from 0. */
export function nameTeam(naming: Naming, region: Region, index: number): string {
  const { towns, clubs, families } = region;
  switch (naming) {
    case "clubs":
      return `${join(towns, index)} ${pickBeside(towns, index, clubs)}`.trimEnd();
    case "nicknames":
      return `${join(towns, index)} ${nicknames[index % nicknames.length]}`;
    case "players":
      return `${join(families, index)}, ${pickBeside(families, index, initials)}.`;
    case "pairs":
      return `${join(families, 2 * index)} / ${join(families, 2 * index + 1)}`;
    case "squads":
      // E-sports squads have no home town, so their names must differ between regions, too.
      return join(squads, index * regions.length + regions.indexOf(region), " ");
  }
}

/** The name of the n-th competition, from 0. */
export function nameCompetition(naming: Naming, region: Region, index: number): string {
  const isTournament = naming === "players" || naming === "pairs";
  return isTournament ? `${join(region.towns, index)} Open` : join(leagues, index, " ");
}

/** The n-th combination of a start and an end. Adjacent ones differ in both parts. */
function join({ starts, ends }: Parts, index: number, between = ""): string {
  const start = index % starts.length;
  const end = (start + Math.floor(index / starts.length)) % ends.length;
  return `${starts[start]}${between}${ends[end]}`;
}

/**
 * Returns an addition for a name, such as a club or an initial. When the combinations start over, each
 * gets another one, so names stay unique.
 */
function pickBeside({ starts, ends }: Parts, index: number, list: ArrayLike<string>): string {
  const pairs = starts.length * ends.length;
  return list[((index % pairs) + Math.floor(index / pairs)) % list.length]!;
}
