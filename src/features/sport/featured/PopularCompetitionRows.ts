/*
 * Keeps a subscription's tree of sports, regions and competitions, and flattens it into sorted
 * rows. A full answer replaces the tree and a delta is merged into it; after either, `read` builds
 * the rows anew. Each row carries its sport and region, so users of the rows don't need the tree.
 */
import type { JsonObject } from "@/core/backend/protocol";
import type { SubscribedTree } from "@/core/backend/TreeSubscription";
import { compareByOrder } from "@/core/sport/compareByOrder";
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

export interface PopularCompetitionRow extends CompetitionModel {
  /**
   * Lower comes first; `usualPlace` if the backend sends none.
   */
  readonly favoriteOrder: number;
  readonly gamesCount: number;
  readonly sport: SportModel;
  readonly region: RegionModel;
}

/** The position of competitions for which the site sets none. */
const usualPlace = 12;

/** A flat list of competitions in the site's order. */
export class PopularCompetitionRows implements SubscribedTree {
  rows: readonly PopularCompetitionRow[] = [];
  /**
   * The merged state so far. Deltas hold only what has changed, so the rows can't be built from
   * them alone.
   */
  private tree: JsonObject = {};
  private readonly reader = new ItemReader();

  /**
   * Keeps the given object itself, which later deltas then change in place.
   */
  replaceAll(tree: JsonObject) {
    this.tree = tree;
    this.read();
  }

  applyUpdate(delta: JsonObject) {
    mergeSubscriptionDelta(this.tree, delta);
    this.read();
  }

  private read() {
    const sports = this.reader.readLevel(this.tree.sport, (raw, id) => {
      const sport = readSportModel(raw, id);
      // The nested `rows` only carry the competitions up to `read`, which joins them into one
      // list.
      return { ...sport, rows: this.readRegions(raw, sport) };
    });
    // Competitions without games are dropped here but stay in the tree, so a later delta with a
    // count above 0 brings them back. With places 12, 4 and 12, the 4 comes first, and
    // `compareByOrder` decides between the other two.
    this.rows = sports
      .flatMap(({ rows }) => rows)
      .filter(({ gamesCount }) => gamesCount > 0)
      .sort((a, b) => a.favoriteOrder - b.favoriteOrder || compareByOrder(a, b));
  }

  private readRegions(raw: JsonObject, sport: SportModel): readonly PopularCompetitionRow[] {
    const regions = this.reader.readLevel(raw.region, (raw, id) => {
      const region = readRegionModel(raw, id);
      // Defined inside the region's reader, so that it can add the sport and region around the
      // competition.
      const readRow = (raw: JsonObject, id: number) => ({
        ...readCompetitionModel(raw, id),
        favoriteOrder: readNumber(raw.favorite_order, usualPlace),
        gamesCount: readNumber(raw.game),
        sport,
        region,
      });
      return { ...region, rows: this.reader.readLevel(raw.competition, readRow) };
    });
    return regions.flatMap(({ rows }) => rows);
  }
}
