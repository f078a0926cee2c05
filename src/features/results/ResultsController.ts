import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import { onNewSession } from "@/core/backend/sessionEvents";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { atTime } from "@/core/time/atTime";
import { type CalendarPeriod, startOfDay, today } from "@/core/time/calendarDays";
import {
  defaultResultsFilter,
  type FinishedResultsFilter,
  isSamePeriod,
  type ResultsMatchType,
} from "./FinishedResultsFilter";
import { parseActiveCompetitions, type ResultsSportModel } from "./parseActiveCompetitions";
import { parseResultGames, type ResultsRegionModel } from "./parseResultGames";
import { buildActiveCompetitionsRequest, buildResultsRequest } from "./resultsRequests";

/** The results of finished games or the scores of live ones, with the player's filter. */
export class ResultsController extends ChangeNotifier {
  /** Kept when the player leaves the page. */
  filter: FinishedResultsFilter = defaultResultsFilter;
  readonly results: BackendResource<readonly ResultsRegionModel[]>;
  /** The sports and competitions to choose from. */
  readonly competitions: BackendResource<readonly ResultsSportModel[]>;
  /** The period for which `competitions` was loaded. */
  private offeredPeriod: CalendarPeriod | undefined;
  private loadedOn = today();

  constructor(
    type: ResultsMatchType,
    private readonly backend: Backend,
  ) {
    super();
    const buildResults = () => buildResultsRequest(type, this.filter);
    this.results = new BackendResource(backend, buildResults, parseResultGames, []);
    const buildOffer = () => buildActiveCompetitionsRequest(type, this.offeredPeriod);
    this.competitions = new BackendResource(backend, buildOffer, parseActiveCompetitions, []);
    this.own(() => this.results.dispose());
    this.own(() => this.competitions.dispose());
  }

  /** Reloads everything. The old results stay meanwhile, unless "today" has become another day. */
  load() {
    if (!this.filter.period && this.loadedOn !== today()) this.results.clear();
    this.loadedOn = today();
    this.results.load();
    this.offeredPeriod = this.filter.period;
    this.competitions.load();
  }

  /**
   * Reloads at midnight, when "today" becomes another day, and after a disconnect: games have gone on
   * meanwhile. Returns a disposer that stops this.
   */
  followDay(): Disposer {
    const begin = () => {
      this.load();
      this.followDay();
    };
    const renew = () => this.results.status !== "loading" && this.load();
    this.own(atTime(startOfDay(this.loadedOn).setHours(24), begin), "day");
    this.own(onNewSession(this.backend, renew), "session");
    return () => this.disposeOwned("day", "session");
  }

  applyFilter(filter: FinishedResultsFilter) {
    this.filter = filter;
    this.notify();
    // Players would take the old results for those of the new filter.
    this.results.clear();
    this.results.load();
    this.offerCompetitions(filter.period);
  }

  /**
   * Loads the sports and competitions with results in a period. The filters call it before the player
   * applies the period.
   */
  offerCompetitions(period: CalendarPeriod | undefined) {
    if (isSamePeriod(period, this.offeredPeriod)) return;
    this.offeredPeriod = period;
    this.competitions.load();
  }
}
