import type { Backend } from "@/core/backend/Backend";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import { sportValues } from "@/core/brand/sportValues";
import { navigationValues } from "@/core/navigation/navigationValues";
import type { Preferences } from "@/core/platform/Preferences";
import { isEsport } from "@/core/sport/catalog/esportSportIds";
import type { ListedGame } from "@/core/sport/compareGames";
import { GameListSubscription } from "@/core/sport/GameListSubscription";
import type { GameModel } from "@/core/sport/GameModel";
import type { HeadMarketFilter } from "@/core/sport/HeadMarketFilter";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { isSameList } from "@/core/state/isSameList";
import { allOpen, toggleAll, toggleSection } from "./Folding";
import { findSelectedSport } from "./findSelectedSport";
import { groupGamesBySport, type SportTabItem } from "./groupGamesBySport";
import { LiveSportDetails } from "./LiveSportDetails";
import { buildLiveSportsRequest, type SportListMode } from "./liveRequests";
import { PinnedSports } from "./PinnedSports";
import { reuseEqualDeep } from "./reuseEqualDeep";
import type { SportFilterController } from "./SportFilterController";
import type { SportFilterState } from "./SportFilterState";

/**
 * The tab with the most popular bets of all sports. Some brands show it before the tabs with live games.
 */
export const popularTab: SportTabItem = { id: -1, name: "", order: 0 };

type GamesBySport = ReadonlyMap<number, readonly ListedGame[]>;

/**
 * The list of live games. One subscription is for the games of all sports; `details` adds the scores and
 * main markets of the selected sport.
 */
export class LiveSportsController extends ChangeNotifier {
  /** The sport tabs, pinned ones first. */
  sports: readonly SportTabItem[] = [];
  /**
   * In the order of the list. A sport's list only changes when games are added, removed or reordered.
   * For scores and prices, call `find`.
   */
  gamesBySport: GamesBySport = new Map();
  headMarketFilter: HeadMarketFilter = "winner";
  openCompetitions = allOpen;

  /** The navigation value through which links and other pages select a sport. */
  private readonly tab: "liveIndex" | "eLiveIndex";
  /** The stored key for the first sport, whose prices the next start preloads. */
  private readonly firstKey: "FIRST_LIVE_SPORT" | "FIRST_LIVE_ESPORT";
  private readonly list: GameListSubscription;
  private readonly details: LiveSportDetails;
  private readonly pinned: PinnedSports;
  private isPopularShown = false;
  /** The list of games for which `sports` and `gamesBySport` were last built. */
  private arranged: readonly ListedGame[] = [];

  constructor(
    private readonly mode: SportListMode,
    backend: Backend,
    private readonly preferences: Preferences,
    private readonly filter: SportFilterController,
  ) {
    super();
    this.tab = mode === "sport" ? "liveIndex" : "eLiveIndex";
    this.firstKey = mode === "sport" ? "FIRST_LIVE_SPORT" : "FIRST_LIVE_ESPORT";
    this.list = new GameListSubscription(backend, (games) =>
      mode === "sport"
        ? filter.applyGameListFilters(games)
        : games.filter(({ sport }) => isEsport(sport.id)),
    );
    this.details = new LiveSportDetails(mode, backend, filter);
    this.pinned = new PinnedSports(preferences, "PINNED_LIVE_SPORTS");
  }

  get status(): LoadStatus {
    const { status } = this.list;
    return status === "loaded" && this.sports.length === 0 ? "gameNotFound" : status;
  }

  get selectedSportId(): number | undefined {
    return this.isPopularShown ? popularTab.id : this.details.sportId;
  }

  /** The number of live games in all sports. */
  get gamesCount(): number {
    return this.list.games.length;
  }

  start() {
    this.own(this.list.addListener(() => this.onList()));
    this.own(this.details.addListener(() => this.notify()));
    this.own(() => this.list.dispose());
    this.own(() => this.details.dispose());
    this.own(navigationValues.addListener(() => this.followTab()));
    if (this.mode === "sport") {
      this.own(this.filter.onFilterChange((previous) => this.onFilter(previous)));
    }
    this.list.open(() => buildLiveSportsRequest(this.mode, this.filter.filter));
    // Preloads the prices of the sport that came first when the app last ran, without waiting for the
    // list. If another sport is first now, they are dropped.
    const first = this.preferences.read(this.firstKey, 0);
    if (first > 0) this.details.open(first);
  }

  /** Reloads everything. Known games stay visible meanwhile. */
  resubscribe() {
    this.list.refresh();
    this.details.refresh();
  }

  readonly selectSport = (id: number) => {
    const index = this.sports.findIndex((sport) => sport.id === id);
    navigationValues.setValue(this.tab, { index, id });
  };

  /**
   * A game with its current score and prices; for sports that aren't visible, as the player last saw
   * them.
   */
  find(gameId: number): GameModel | undefined {
    const game = this.list.find(gameId);
    return game && this.details.complete(game);
  }

  /**
   * The status of a sport's scores and prices. Those of other sports load when they are selected. Also
   * "error" if the list of games is no longer updated.
   */
  readDetailsStatus(sportId: number): LoadStatus {
    if (this.list.status === "error") return "error";
    return sportId === this.details.sportId ? this.details.status : "loading";
  }

  /**
   * Whether the sport's prices are stale. Always false for sports that aren't selected, unless the whole
   * list is stale.
   */
  isStale(sportId: number): boolean {
    return this.list.isStale || (sportId === this.details.sportId && this.details.isStale);
  }

  /** Reloads only what has failed. */
  retry() {
    if (this.list.status === "error") this.list.refresh();
    if (this.details.status === "error") this.details.refresh();
  }

  readonly togglePinnedSport = (sportId: number) => {
    this.pinned.toggle(sportId);
    this.arrange();
    this.notify();
  };

  setHeadMarketFilter(filter: HeadMarketFilter) {
    this.headMarketFilter = filter;
    this.notify();
  }

  readonly toggleCompetition = (competitionId: number) => {
    this.openCompetitions = toggleSection(this.openCompetitions, competitionId);
    this.notify();
  };

  toggleAllCompetitions() {
    this.openCompetitions = toggleAll(this.openCompetitions);
    this.notify();
  }

  private onFilter(previous: SportFilterState) {
    // Applies the new filter to the loaded games. Only `hasBetCloud` is applied by the backend, so it
    // needs new requests.
    this.list.rearrange();
    if (this.filter.filter.hasBetCloud !== previous.hasBetCloud) this.resubscribe();
  }

  private onList() {
    if (this.list.games !== this.arranged) this.arrange();
    this.notify();
  }

  private arrange() {
    const { games } = this.list;
    this.arranged = games;
    const sports = groupGamesBySport(games, this.pinned.ids);
    const sorted = [...sports].sort(this.pinned.compare);
    const hasPopular = this.mode === "sport" && sportValues.hasPopularLiveTab && sports.length > 0;
    this.sports = reuseEqualDeep(this.sports, hasPopular ? [popularTab, ...sorted] : sorted);
    this.keepFirst(sorted[0]);
    const before = this.gamesBySport;
    this.gamesBySport = new Map(
      sports.map(({ id }) => {
        const ofSport = games.filter(({ sport }) => sport.id === id);
        const known = before.get(id);
        return [id, known && isSameList(known, ofSport) ? known : ofSport];
      }),
    );
    this.details.keep(games);
    this.followTab();
  }

  private keepFirst(first?: SportTabItem) {
    if (!first || first.id === this.preferences.read(this.firstKey, 0)) return;
    this.preferences.save(this.firstKey, first.id);
  }

  private followTab() {
    const value = navigationValues.read(this.tab);
    const sport = findSelectedSport(value, this.sports);
    if (!sport) return;
    // Stores the id of the shown sport. From then on, only the player or a link changes the tab, not
    // sports that are added, removed or pinned.
    if (sport.id !== value.id) return this.selectSport(sport.id);
    if (sport.id === this.selectedSportId) return;
    this.isPopularShown = sport.id === popularTab.id;
    // The popular tab has no details, so those of the former sport stay current: the player may go back.
    if (!this.isPopularShown && sport.id !== this.details.sportId) this.details.open(sport.id);
    this.notify();
  }
}
