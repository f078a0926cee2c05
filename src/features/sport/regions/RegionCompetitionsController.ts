import type { Backend } from "@/core/backend/Backend";
import type { Command } from "@/core/backend/protocol";
import { TreeSubscription } from "@/core/backend/TreeSubscription";
import { CompetitionsData, type RegionCompetitionsModel } from "../lists/CompetitionsData";
import { allClosed, regionKey, toggleSection } from "../lists/Folding";

/**
 * The regions and competitions of one sport, with their numbers of games, live ones included. Each page
 * has its own controller.
 */
export class RegionCompetitionsController extends TreeSubscription {
  openRegions = allClosed;

  constructor(
    backend: Backend,
    private readonly data = new CompetitionsData(),
  ) {
    super(backend, data);
  }

  /** `undefined` until loaded, or if there are no games. */
  get sport(): RegionCompetitionsModel | undefined {
    return this.data.sports[0];
  }

  /** `regionId`: the region that is expanded at first. */
  start(sportId: number, regionId?: number) {
    if (regionId) this.toggleRegion(sportId, regionId);
    this.open(() => buildRegionCompetitionsRequest(sportId));
  }

  toggleRegion(sportId: number, regionId: number) {
    this.openRegions = toggleSection(this.openRegions, regionKey(sportId, regionId));
    this.notify();
  }
}

const buildRegionCompetitionsRequest = (sportId: number): Command => ({
  command: "get",
  params: {
    source: "betting",
    what: {
      sport: ["id", "alias", "name"],
      region: ["id", "name", "order", "alias"],
      competition: ["id", "name", "order"],
      game: "@count",
    },
    where: { game: {}, sport: { id: sportId } },
  },
  rid: `REGION_COMPETITIONS_${sportId}`,
});
