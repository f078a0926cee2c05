import type { Backend } from "@/core/backend/Backend";
import type { Command, JsonObject } from "@/core/backend/protocol";
import { refreshPeriodically } from "@/core/backend/refreshPeriodically";
import { byStart, GameListSubscription } from "@/core/sport/GameListSubscription";
import { hasGames } from "@/core/sport/hasGames";
import type { SportListMode } from "./liveRequests";
import { allTimes, secondsAhead } from "./PrematchTimeFilter";
import {
  buildCompetitionGamesRequest,
  buildFilteredPrematchGamesRequest,
  buildPrematchGamesFallbackRequest,
  type GamesPlace,
} from "./prematchGamesRequests";
import type { SportFilterController } from "./SportFilterController";
import { noFilter, type SportFilterState } from "./SportFilterState";

const everywhere: GamesPlace = { competitionId: 0, regionId: 0, sportId: 0 };

/** The games of a competition or region, for one page. Sorted by start. */
export class PrematchGamesController extends GameListSubscription {
  constructor(
    private readonly mode: SportListMode,
    backend: Backend,
    private readonly filter: SportFilterController,
  ) {
    super(backend, (games) =>
      byStart(mode === "sport" ? filter.applyGameListFilters(games, "prematch") : games),
    );
  }

  /** Shows the running and upcoming games of a sport, region or competition. */
  select(place: Partial<GamesPlace>) {
    this.openPlace({ ...everywhere, ...place }, buildCompetitionGamesRequest);
  }

  /** Upcoming games that start within this time and pass the player's filter. */
  selectWithTimeFilter(place: Partial<GamesPlace>, time = allTimes) {
    this.own(refreshPeriodically(this), "clock");
    this.openPlace({ ...everywhere, ...place }, (place) =>
      buildFilteredPrematchGamesRequest(
        place,
        secondsAhead(time),
        this.mode === "sport" ? this.filter.filter : noFilter,
      ),
    );
  }

  private onFilter(previous: SportFilterState) {
    this.rearrange();
    // The backend applies some of the flags, so a new filter needs a new request.
    if (previous !== this.filter.filter) this.refresh();
  }

  private openPlace(place: GamesPlace, build: (place: GamesPlace) => Command) {
    if (this.mode === "sport") {
      this.own(
        this.filter.onFilterChange((previous) => this.onFilter(previous)),
        "filter",
      );
    }
    const needsFallback = (data: JsonObject) => place.competitionId !== 0 && !hasGames(data);
    this.open({
      request: () => build(place),
      fallback: (data) =>
        needsFallback(data) ? buildPrematchGamesFallbackRequest(build(place)) : undefined,
    });
  }
}
