import type { Backend } from "@/core/backend/Backend";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import { navigationValues } from "@/core/navigation/navigationValues";
import type { Preferences } from "@/core/platform/Preferences";
import { isEsport } from "@/core/sport/catalog/esportSportIds";
import type { GameModel } from "@/core/sport/GameModel";
import { SportSubscription } from "@/core/sport/SportSubscription";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { allOpen, toggleAll, toggleSection } from "./Folding";
import { findSelectedSport } from "./findSelectedSport";
import { GameJoiner } from "./GameJoiner";
import { groupGamesBySport, type SportTabItem } from "./groupGamesBySport";
import type { HeadMarketFilter } from "./HeadMarketFilter";
import { keepEqual } from "./keepEqual";
import {
  buildLiveSportsRequest,
  buildSportMarketsRequest,
  type SportListMode,
} from "./liveRequests";
import { PinnedSports } from "./PinnedSports";
import type { SportFilterController } from "./SportFilterController";
import type { SportFilterState } from "./SportFilterState";

type GamesBySport = ReadonlyMap<number, readonly GameModel[]>;

/**
 * What the live list shows. One subscription keeps the games of all sports, a second one the scores
 * and main markets of the sport that the player looks at.
 */
export class LiveSportsController extends ChangeNotifier {
  /** The sport tabs, pinned ones first. */
  sports: readonly SportTabItem[] = [];
  /**
   * In the order of the list, with their names and places. This changes when games come and go;
   * `readGame` has what changes all the time.
   */
  gamesBySport: GamesBySport = new Map();
  selectedSportId: number | undefined;
  headMarketFilter: HeadMarketFilter = "winner";
  openCompetitions = allOpen;

  /** Where links and other pages say which sport they want. */
  private readonly tab: "liveIndex" | "eLiveIndex";
  private readonly tree: SportSubscription;
  private readonly markets: SportSubscription;
  private readonly joiner = new GameJoiner();
  private readonly pinned: PinnedSports;

  constructor(
    private readonly mode: SportListMode,
    backend: Backend,
    preferences: Preferences,
    private readonly filter: SportFilterController,
  ) {
    super();
    this.tab = mode === "sport" ? "liveIndex" : "eLiveIndex";
    this.tree = new SportSubscription(backend);
    this.markets = new SportSubscription(backend);
    this.pinned = new PinnedSports(preferences, "PINNED_LIVE_SPORTS");
  }

  get status(): LoadStatus {
    const { status } = this.tree;
    return status === "loaded" && this.sports.length === 0 ? "gameNotFound" : status;
  }

  /** Of all sports. */
  get gamesCount(): number {
    return this.sports.reduce((count, sport) => count + sport.gamesCount, 0);
  }

  start() {
    this.own(this.tree.addListener(() => this.onTree()));
    this.own(this.markets.addListener(() => this.notify()));
    this.own(() => this.tree.dispose());
    this.own(() => this.markets.dispose());
    this.own(navigationValues.addListener(() => this.followTab()));
    if (this.mode === "sport") {
      this.own(this.filter.onFilterChange((previous) => this.onFilter(previous)));
    }
    this.resubscribe();
  }

  /** Asks for everything anew. */
  resubscribe() {
    this.tree.open(buildLiveSportsRequest(this.mode, this.filter.filter));
    if (this.selectedSportId !== undefined) this.openMarkets(this.selectedSportId);
  }

  readonly selectSport = (id: number) => {
    const index = this.sports.findIndex((sport) => sport.id === id);
    navigationValues.setValue(this.tab, { index, id });
  };

  /**
   * A listed game with its scores and prices of this moment. Those of a sport out of sight are what
   * they were when the player left it.
   */
  readGame(game: GameModel): GameModel {
    const details = this.markets.find(game.id);
    const isCurrent = game.fields.sport.id === this.selectedSportId;
    const isKnown = details !== undefined || (isCurrent && this.markets.status === "loaded");
    return isKnown ? this.joiner.join(game, details) : this.joiner.recall(game);
  }

  /** How far the sport's scores and prices are. Those of a sport out of sight come when it's shown. */
  readMarketsStatus(sportId: number): LoadStatus {
    return sportId === this.selectedSportId ? this.markets.status : "loading";
  }

  retryMarkets() {
    this.markets.retry();
  }

  readonly togglePinnedSport = (sportId: number) => {
    this.pinned.toggle(sportId);
    this.onTree();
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

  private openMarkets(sportId: number) {
    this.markets.open(buildSportMarketsRequest(this.mode, sportId, this.filter.filter));
  }

  private onFilter(previous: SportFilterState) {
    const { hasBetCloud, hasBetBuilder } = this.filter.filter;
    const isSameRequest =
      hasBetCloud === previous.hasBetCloud && hasBetBuilder === previous.hasBetBuilder;
    if (isSameRequest) this.onTree();
    else this.resubscribe();
  }

  private onTree() {
    const games =
      this.mode === "sport"
        ? this.filter.applyGameListFilters(this.tree.games)
        : this.tree.games.filter(({ fields }) => isEsport(fields.sport.id));
    const sports = groupGamesBySport(games, this.pinned.ids);
    this.sports = keepEqual(this.sports, [...sports].sort(this.pinned.compare));
    const before = this.gamesBySport;
    this.gamesBySport = new Map(
      sports.map(({ id }) => {
        const ofSport = games.filter(({ fields }) => fields.sport.id === id);
        const known = before.get(id);
        return [id, known && hasSameItems(known, ofSport) ? known : ofSport];
      }),
    );
    this.joiner.keep(games);
    this.followTab();
    this.notify();
  }

  private followTab() {
    const value = navigationValues.read(this.tab);
    const sport = findSelectedSport(value, this.sports);
    if (!sport) return;
    // Once it is shown, only the player or a link changes it: not one that comes, goes or is pinned.
    if (sport.id !== value.id) this.selectSport(sport.id);
    else if (sport.id !== this.selectedSportId) this.showSport(sport.id);
  }

  private showSport(sportId: number) {
    this.selectedSportId = sportId;
    this.openMarkets(sportId);
  }
}

const hasSameItems = (a: readonly unknown[], b: readonly unknown[]) =>
  a.length === b.length && a.every((item, index) => item === b[index]);
