import type { Backend } from "@/core/backend/Backend";
import type { Preferences } from "@/core/platform/Preferences";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { GameModel } from "../data/GameModel";
import type { LoadStatus } from "../data/LoadStatus";
import { SportSubscription } from "../data/SportSubscription";
import { GameJoiner } from "./GameJoiner";
import { groupGamesBySport, type SportTabItem } from "./groupGamesBySport";
import type { HeadMarketFilter } from "./HeadMarketFilter";
import {
  buildLiveSportsRequest,
  buildSportMarketsRequest,
  type SportListMode,
} from "./liveRequests";
import { PinnedSports } from "./PinnedSports";
import type { SportFilterController } from "./SportFilterController";

/**
 * What the live list shows. One subscription keeps the games of all sports, a second one the scores
 * and main markets of the sport that the player looks at.
 */
export class LiveSportsController extends ChangeNotifier {
  /** The sport tabs, pinned ones first. */
  sports: readonly SportTabItem[] = [];
  /** The games of the selected sport, in the order of the list. */
  games: readonly GameModel[] = [];
  selectedSportId: number | undefined;
  headMarketFilter: HeadMarketFilter = "winner";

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
    this.tree = new SportSubscription(backend);
    this.markets = new SportSubscription(backend);
    this.pinned = new PinnedSports(preferences, "PINNED_LIVE_SPORTS");
  }

  /** Of the list as a whole. */
  get status(): LoadStatus {
    return this.tree.status;
  }

  /** Of the selected sport's scores and prices. */
  get marketsStatus(): LoadStatus {
    return this.markets.status;
  }

  start() {
    this.own(this.tree.addListener(() => this.onTree()));
    this.own(this.markets.addListener(() => this.onMarkets()));
    this.own(() => this.tree.dispose());
    this.own(() => this.markets.dispose());
    if (this.mode === "sport") this.own(this.filter.addListener(() => this.resubscribe()));
    this.resubscribe();
  }

  /** Asks for everything anew: the filter has changed, or the player tries again. */
  resubscribe() {
    this.tree.open(buildLiveSportsRequest(this.mode, this.filter.filter));
    if (this.selectedSportId !== undefined) this.openMarkets(this.selectedSportId);
  }

  selectSport(sportId: number) {
    if (sportId === this.selectedSportId) return;
    this.selectedSportId = sportId;
    this.openMarkets(sportId);
    this.onMarkets();
  }

  togglePinnedSport(sportId: number) {
    this.pinned.toggle(sportId);
    this.onTree();
  }

  setHeadMarketFilter(filter: HeadMarketFilter) {
    this.headMarketFilter = filter;
    this.notify();
  }

  private openMarkets(sportId: number) {
    this.markets.open(buildSportMarketsRequest(this.mode, sportId, this.filter.filter));
  }

  private onTree() {
    const games = this.filter.applyGameListFilters(this.tree.games);
    this.sports = [...groupGamesBySport(games, this.pinned.ids)].sort(this.pinned.compare);
    const [first] = this.sports;
    const isGone = !this.sports.some(({ id }) => id === this.selectedSportId);
    if (first && isGone) this.selectSport(first.id);
    else this.onMarkets();
  }

  private onMarkets() {
    const games = this.filter
      .applyGameListFilters(this.tree.games)
      .filter(({ fields }) => fields.sport.id === this.selectedSportId);
    this.games = this.joiner.join(games, (id) => this.markets.find(id));
    this.notify();
  }
}
