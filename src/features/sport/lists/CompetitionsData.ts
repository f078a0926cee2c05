import { isMap } from "@/core/backend/isMap";
import type { Json, JsonMap } from "@/core/backend/protocol";
import { mergeSubscriptionDelta } from "@/core/sport/mergeSubscriptionDelta";
import {
  type CompetitionModel,
  type RegionModel,
  readCompetitionModel,
  readRegionModel,
  readSportModel,
  type SportModel,
} from "@/core/sport/treeModels";
import { keepEqual } from "./keepEqual";

export interface CountedCompetition extends CompetitionModel {
  readonly gamesCount: number;
}

export interface RegionCompetitionsEntry extends RegionModel {
  /** How many games all its competitions have. */
  readonly count: number;
  /** Where there are several, one with the id 0 comes first: it stands for all of them. */
  readonly competitions: readonly CountedCompetition[];
}

export interface RegionCompetitionsModel extends SportModel {
  readonly regionsList: readonly RegionCompetitionsEntry[];
}

/** Sports, regions and competitions with the numbers of their games, each level in its order. */
export class CompetitionsData {
  sports: readonly RegionCompetitionsModel[] = [];
  private tree: JsonMap = {};

  replaceAll(tree: JsonMap) {
    this.tree = tree;
    this.sports = keepEqual(this.sports, readLevel(tree.sport, readSport));
  }

  /** Reads the sports that the push names. To read them all takes a slow phone too long. */
  applyUpdate(delta: JsonMap) {
    mergeSubscriptionDelta(this.tree, delta);
    const same = new Map(this.sports.map((sport) => [sport.id, sport]));
    for (const id of Object.keys(delta.sport ?? {})) same.delete(Number(id));
    const sports = readLevel(this.tree.sport, (map) => same.get(Number(map.id)) ?? readSport(map));
    this.sports = keepEqual(this.sports, sports);
  }
}

function readSport(map: JsonMap): RegionCompetitionsModel {
  const regionsList = readLevel(map.region, readRegion);
  return { ...readSportModel(map), count: sum(regionsList, ({ count }) => count), regionsList };
}

function readRegion(map: JsonMap): RegionCompetitionsEntry {
  const competitions = readLevel(map.competition, readCompetition);
  const count = sum(competitions, ({ gamesCount }) => gamesCount);
  const all = { ...readCompetition({}), gamesCount: count };
  return {
    ...readRegionModel(map),
    count,
    competitions: competitions.length > 1 ? [all, ...competitions] : competitions,
  };
}

const readCompetition = (map: JsonMap): CountedCompetition => ({
  ...readCompetitionModel(map),
  gamesCount: typeof map.game === "number" ? map.game : 0,
});

function readLevel<Item extends { readonly id: number; readonly order: number }>(
  found: Json | undefined,
  read: (map: JsonMap) => Item,
): readonly Item[] {
  if (!isMap(found)) return [];
  return Object.values(found)
    .filter(isMap)
    .map(read)
    .sort((a, b) => a.order - b.order || a.id - b.id);
}

const sum = <Item>(items: readonly Item[], read: (item: Item) => number) =>
  items.reduce((total, item) => total + read(item), 0);
