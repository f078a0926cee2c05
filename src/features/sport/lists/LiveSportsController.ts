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

/** What most players bet on, of all sports. Some brands show it before their live games. */
export const popularTab: SportTabItem = { id: -1, name: "", order: 0 };

type GamesBySport = ReadonlyMap<number, readonly ListedGame[]>;

/**
 * What the live list shows. One subscription keeps the games of all sports, and `details` the scores
 * and main markets of the sport that the player looks at.
 */
export class LiveSportsController extends ChangeNotifier {
  /** The sport tabs, pinned ones first. */
  sports: readonly SportTabItem[] = [];
  /** In the order of the list. Each changes when games come, go or move; `find` has the rest. */
  gamesBySport: GamesBySport = new Map();
  headMarketFilter: HeadMarketFilter = "winner";
  openCompetitions = allOpen;

  /** Where links and other pages say which sport they want. */
  private readonly tab: "liveIndex" | "eLiveIndex";
  /** Where the next run finds the sport that it will most likely open with. */
  private readonly firstKey: "FIRST_LIVE_SPORT" | "FIRST_LIVE_ESPORT";
  private readonly list: GameListSubscription;
  private readonly details: LiveSportDetails;
  private readonly pinned: PinnedSports;
  private isPopularShown = false;
  /** The list from which sports and their games were made. */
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

  /** Of all sports. */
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
    // Its prices needn't wait for the list that names it. If that has another one in front, they go.
    const first = this.preferences.read(this.firstKey, 0);
    if (first > 0) this.details.open(first);
  }

  /** Asks for everything anew. What is there stays meanwhile. */
  resubscribe() {
    this.list.refresh();
    this.details.refresh();
  }

  readonly selectSport = (id: number) => {
    const index = this.sports.findIndex((sport) => sport.id === id);
    navigationValues.setValue(this.tab, { index, id });
  };

  /** A game as it is at this moment; in a sport out of sight, as the player left it. */
  find(gameId: number): GameModel | undefined {
    const game = this.list.find(gameId);
    return game && this.details.complete(game);
  }

  /**
   * How far the sport's scores and prices are; those of a sport out of sight come when it's shown.
   * "error", too, when nobody tells any more which games there are.
   */
  readDetailsStatus(sportId: number): LoadStatus {
    if (this.list.status === "error") return "error";
    return sportId === this.details.sportId ? this.details.status : "loading";
  }

  /** Whether the sport's prices are known to be old. Those of a sport out of sight are nobody's concern. */
  isStale(sportId: number): boolean {
    return this.list.isStale || (sportId === this.details.sportId && this.details.isStale);
  }

  /** Asks again for what has failed. */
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
    // The same games may come again, and other ones of them pass.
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
    // Once it is shown, only the player or a link changes it: not one that comes, goes or is pinned.
    if (sport.id !== value.id) return this.selectSport(sport.id);
    if (sport.id === this.selectedSportId) return;
    this.isPopularShown = sport.id === popularTab.id;
    // The prices of the sport that the player comes from stay current: they may go back.
    if (!this.isPopularShown && sport.id !== this.details.sportId) this.details.open(sport.id);
    this.notify();
  }
}
