import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import type { Backend } from "@/core/backend/Backend";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import { refreshPeriodically } from "@/core/backend/refreshPeriodically";
import { type SubscriptionOptions, TreeSubscription } from "@/core/backend/TreeSubscription";
import { navigationValues } from "@/core/navigation/navigationValues";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import type { Preferences } from "@/core/platform/Preferences";
import { isEsport } from "@/core/sport/catalog/esportSportIds";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { CompetitionsData, type RegionCompetitionsEntry } from "./CompetitionsData";
import { allClosed, regionKey, toggleSection } from "./Folding";
import { findSelectedSport } from "./findSelectedSport";
import type { SportTabItem } from "./groupGamesBySport";
import type { SportListMode } from "./liveRequests";
import { PinnedSports } from "./PinnedSports";
import {
  allTimes,
  buildTimeFilters,
  highlights,
  type PrematchTimeFilter,
  secondsAhead,
} from "./PrematchTimeFilter";
import {
  buildAllPrematchGamesRequest,
  buildAllPrematchSportsRequest,
  buildPrematchEsportsRequest,
  buildPrematchSportsRequest,
  prematchFilterRequest,
} from "./prematchMenuRequests";
import { reuseEqualDeep } from "./reuseEqualDeep";
import type { SportFilterController } from "./SportFilterController";
import { hasActiveListFilter, hasClientFilter, type SportFilterState } from "./SportFilterState";

export interface PrematchSport extends SportTabItem {
  readonly regions: readonly RegionCompetitionsEntry[];
}

/** The menu of upcoming games: sports, their regions and competitions, with numbers of games. */
export class PrematchSportsController extends ChangeNotifier {
  /** `gameNotFound` when no game passes the filters. */
  status: LoadStatus = "init";
  /** Pinned sports first. Known ones stay visible while others load. */
  sports: readonly PrematchSport[] = [];
  readonly timeFilters: readonly PrematchTimeFilter[];
  selectedFilter: PrematchTimeFilter;
  openRegions = allClosed;
  selectedSportId: number | undefined;

  /** The navigation value through which links and other pages select a sport. */
  private readonly tab: "prematchIndex" | "ePrematchIndex";
  private readonly data = new CompetitionsData();
  private readonly menu: TreeSubscription;
  private readonly pinned: PinnedSports;

  /** For flags that the backend can't apply: the ids of all games, and of those that pass. */
  private candidates: readonly number[] = [];
  private passing: readonly number[] = [];

  /**
   * If a flag is set that the backend can't apply, the app first filters the ids of all games, and then
   * requests the menu for those that pass.
   */
  private readonly filteredMenu: SubscriptionOptions = {
    lookup: () => buildAllPrematchGamesRequest(this.filter.filter, this.seconds),
    request: ({ game }) => {
      this.candidates = isJsonObject(game) ? Object.keys(game).map(Number) : [];
      this.passing = this.filter.applyToIds(this.candidates);
      if (this.passing.length === 0) return undefined;
      return buildPrematchSportsRequest(this.filter.filter, this.seconds, this.passing);
    },
  };

  constructor(
    private readonly mode: SportListMode,
    backend: Backend,
    preferences: Preferences,
    private readonly filter: SportFilterController,
  ) {
    super();
    this.timeFilters = buildTimeFilters(mode);
    this.selectedFilter = this.timeFilters[0] ?? allTimes;
    this.tab = mode === "sport" ? "prematchIndex" : "ePrematchIndex";
    this.menu = new TreeSubscription(backend, this.data);
    this.pinned = new PinnedSports(preferences, "PINNED_PREMATCH_SPORTS");
  }

  start() {
    this.own(this.menu.addListener(() => this.onMenu()));
    this.own(() => this.menu.dispose());
    this.own(navigationValues.addListener(() => this.followTab()));
    this.own(refreshPeriodically(this.menu, () => this.seconds > 0));
    if (this.mode === "sport") {
      this.own(this.filter.onFilterChange((previous) => this.onFilter(previous)));
    }
    if (this.mode === "sport" && !hasActiveListFilter(this.filter.filter, "prematch")) {
      this.menu.open(buildAllPrematchSportsRequest);
    } else {
      this.reload();
    }
  }

  readonly selectTimeFilter = (filter: PrematchTimeFilter) => {
    logAnalyticsEvent("prematch_filter_time_nav", { page: filter.name });
    this.selectedFilter = filter;
    if (filter === highlights) this.notify();
    else this.reload();
  };

  /** Loads the menu for the current filters. Call it when they change, or to retry. */
  reload() {
    if (this.mode === "eSport") this.menu.open(() => this.buildEsportsRequest());
    else if (hasClientFilter(this.filter.filter)) this.menu.open(this.filteredMenu);
    else this.menu.open(() => buildPrematchSportsRequest(this.filter.filter, this.seconds));
  }

  readonly selectSport = (id: number) => {
    const index = this.sports.findIndex((sport) => sport.id === id);
    navigationValues.setValue(this.tab, { index, id });
  };

  readonly togglePinnedSport = (sportId: number) => {
    this.pinned.toggle(sportId);
    this.sports = this.arrange(this.sports);
    this.notify();
  };

  readonly toggleRegion = (sportId: number, regionId: number) => {
    this.openRegions = toggleSection(this.openRegions, regionKey(sportId, regionId));
    this.notify();
  };

  private onFilter(previous: SportFilterState) {
    if (previous !== this.filter.filter) return this.reload();
    if (!hasClientFilter(previous)) return;
    // The list of games with streams changes every minute, but mostly for games outside this menu. So
    // this reloads only if other games pass the filter now.
    const passing = this.filter.applyToIds(this.candidates);
    if (String(passing) !== String(this.passing)) this.menu.refresh();
  }

  /**
   * Once a sport is shown, only the player or a link changes it, not sports that are added before it.
   */
  private followTab() {
    const value = navigationValues.read(this.tab);
    const wanted = findSelectedSport(value, this.sports);
    if (!wanted) return;
    if (value.id === undefined) return this.selectSport(wanted.id);
    // The time filter may hide the selected sport. Another one then takes its place, and stays until the
    // selected one has games again.
    const shown = this.sports.find(({ id }) => id === this.selectedSportId);
    const sport = wanted.id === value.id ? wanted : (shown ?? wanted);
    if (sport.id === this.selectedSportId) return;
    this.selectedSportId = sport.id;
    this.notify();
  }

  private get seconds() {
    return secondsAhead(this.selectedFilter);
  }

  private buildEsportsRequest() {
    return this.selectedFilter === allTimes
      ? buildPrematchEsportsRequest()
      : prematchFilterRequest(this.seconds);
  }

  private onMenu() {
    if (this.menu.status === "loaded") this.showSports();
    else this.show(this.menu.status);
  }

  private showSports() {
    const sports = this.data.sports
      .filter(({ id }) => this.mode === "sport" || isEsport(id))
      .map(({ id, name, order, count, regionsList }) => {
        return { id, name, order, gamesCount: count, isPinned: false, regions: regionsList };
      });
    this.sports = reuseEqualDeep(this.sports, this.arrange(sports));
    this.followTab();
    this.show(sports.length > 0 ? "loaded" : "gameNotFound");
  }

  private arrange(sports: readonly PrematchSport[]): readonly PrematchSport[] {
    return sports
      .map((sport) => ({ ...sport, isPinned: this.pinned.ids.includes(sport.id) }))
      .sort((a, b) => this.pinned.compare(a, b) || a.order - b.order || a.id - b.id);
  }

  private show(status: LoadStatus) {
    this.status = status;
    this.notify();
  }
}
