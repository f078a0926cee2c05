/*
 * Subscribes to the favorite competitions and offers them as sorted rows. The subscription writes
 * its answers and deltas to a `PopularCompetitionRows`, from which `rows` reads.
 */
import type { Backend } from "@/core/backend/Backend";
import type { Command } from "@/core/backend/protocol";
import { TreeSubscription } from "@/core/backend/TreeSubscription";
import { PopularCompetitionRows } from "./PopularCompetitionRows";

/** Competitions featured by the site, if they have games. */
export class PopularCompetitionsController extends TreeSubscription {
  constructor(
    backend: Backend,
    private readonly data = new PopularCompetitionRows(),
  ) {
    // The base class and `rows` must share this one object, or updates wouldn't show.
    super(backend, data);
  }

  get rows() {
    return this.data.rows;
  }

  start() {
    this.open(buildPopularCompetitionsRequest);
  }
}

const buildPopularCompetitionsRequest = (): Command => ({
  command: "get",
  params: {
    source: "betting",
    what: {
      sport: ["id", "name"],
      region: ["id", "name", "alias"],
      competition: ["id", "name", "order", "favorite_order"],
      game: "@count",
    },
    where: { competition: { favorite: true } },
  },
  rid: "SUBS_POPULAR_COMPETITIONS",
});
