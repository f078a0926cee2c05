import type { JsonObject } from "@/core/backend/protocol";
import type { SubscribedTree } from "@/core/backend/TreeSubscription";
import { ItemReader } from "@/core/sport/ItemReader";
import { mergeSubscriptionDelta } from "@/core/sport/mergeSubscriptionDelta";
import { readNumber } from "@/core/sport/readValue";
import {
  type CompetitionModel,
  type RegionModel,
  readCompetitionModel,
  readRegionModel,
  readSportModel,
  type SportModel,
} from "@/core/sport/treeModels";
import { reuseEqualDeep } from "./reuseEqualDeep";

export interface CountedCompetition extends CompetitionModel {
  readonly gamesCount: number;
}

export interface RegionCompetitionsEntry extends RegionModel {
  /** The number of games in all its competitions. */
  readonly count: number;
  /**
   * If the region has several competitions, an entry with the id 0 comes first, which stands for all of
   * them.
   */
  readonly competitions: readonly CountedCompetition[];
}

export interface RegionCompetitionsModel extends SportModel {
  readonly regionsList: readonly RegionCompetitionsEntry[];
}

/** The menu of sports, regions and competitions, sorted, with the number of games. */
export class CompetitionsData implements SubscribedTree {
  sports: readonly RegionCompetitionsModel[] = [];
  private tree: JsonObject = {};
  private readonly reader = new ItemReader();

  replaceAll(tree: JsonObject) {
    this.tree = tree;
    this.sports = reuseEqualDeep(this.sports, this.reader.readLevel(tree.sport, this.readSport));
  }

  /** Reads only the sports that the push names: reading all of them takes too long on slow phones. */
  applyUpdate(delta: JsonObject) {
    mergeSubscriptionDelta(this.tree, delta);
    const same = new Map(this.sports.map((sport) => [sport.id, sport]));
    for (const id of Object.keys(delta.sport ?? {})) same.delete(Number(id));
    const sports = this.reader.readLevel(
      this.tree.sport,
      (raw, id) => same.get(id) ?? this.readSport(raw, id),
    );
    this.sports = reuseEqualDeep(this.sports, sports);
  }

  private readonly readSport = (raw: JsonObject, id: number): RegionCompetitionsModel => {
    const regionsList = this.reader.readLevel(raw.region, this.readRegion);
    const count = sum(regionsList, ({ count }) => count);
    return { ...readSportModel(raw, id), count, regionsList };
  };

  private readonly readRegion = (raw: JsonObject, id: number): RegionCompetitionsEntry => {
    const competitions = this.reader.readLevel(raw.competition, readCompetition);
    const count = sum(competitions, ({ gamesCount }) => gamesCount);
    const all = { ...readCompetition({}, 0), gamesCount: count };
    return {
      ...readRegionModel(raw, id),
      count,
      competitions: competitions.length > 1 ? [all, ...competitions] : competitions,
    };
  };
}

const readCompetition = (raw: JsonObject, id: number): CountedCompetition => ({
  ...readCompetitionModel(raw, id),
  gamesCount: readNumber(raw.game),
});

const sum = <Item>(items: readonly Item[], read: (item: Item) => number) =>
  items.reduce((total, item) => total + read(item), 0);
