import type { Player } from "../../Player";
import { isJsonObject } from "../../query/conditions";
import type { World } from "../../World";

/** Points per level. Each name covers `stepsOfName` levels. */
const step = 1000;
const stepsOfName = 3;

export const levelNames = {
  Bronze: "#B4764A",
  Silver: "#A9B0BC",
  Gold: "#D3A43A",
  Platinum: "#4E8FA8",
  Diamond: "#5A67D8",
} as const;

export type LevelName = keyof typeof levelNames;

export interface Level {
  readonly id: number;
  /** "Silver 5" in version 2 of the programme, "Silver" in version 1. */
  readonly name: string;
  readonly minPoint: number;
  readonly maxPoint: number;
}

const names = Object.keys(levelNames) as LevelName[];

/** The levels in version 1 of the programme. Their ids differ from those in version 2. */
export const statuses: readonly Level[] = names.map((name, index) => ({
  id: 101 + index,
  name,
  minPoint: index * stepsOfName * step,
  maxPoint: (index + 1) * stepsOfName * step,
}));

/** The levels of version 2, in groups. */
export const groups = names.map((name, index) => ({
  id: index + 1,
  name,
  levels: Array.from({ length: stepsOfName }, (_, place): Level => {
    const id = index * stepsOfName + place + 1;
    const minPoint = (id - 1) * step;
    return { id, name: `${name} ${id}`, minPoint, maxPoint: minPoint + step };
  }),
}));

/** The levels in the version of the loyalty programme that the site has enabled. */
export function levelsOf({ settings }: World): readonly Level[] {
  const { features } = settings.site.value;
  const bonuses = isJsonObject(features) && isJsonObject(features.bonuses) ? features.bonuses : {};
  const programme = isJsonObject(bonuses.loyalty_program) ? bonuses.loyalty_program : {};
  const version = isJsonObject(programme.version) ? programme.version : {};
  const isNew = isJsonObject(version.new) && version.new.enabled === true;
  if (!isNew || settings.partner.value.is_loyalty_v2 !== true) return statuses;
  return groups.flatMap(({ levels }) => levels);
}

/** Updates the player's level, after a bet or when the site has switched versions. */
export function findPlace(world: World, player: Player) {
  const { loyalty_last_earned_points: points } = player.profile.fields;
  if (typeof points !== "number") return;
  const level = levelsOf(world).findLast(({ minPoint }) => minPoint <= points);
  if (level) player.change({ loyalty_level_id: level.id, loyalty_level_name: level.name });
}
