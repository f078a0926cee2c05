import type { Backend } from "@/core/backend/Backend";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import { namePageRequests } from "@/core/backend/namePageRequests";
import type { Command } from "@/core/backend/protocol";
import type { GameModel } from "@/core/sport/GameModel";
import { SportSubscription } from "@/core/sport/SportSubscription";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { HeadMarketFilter } from "./HeadMarketFilter";
import type { SportListMode } from "./liveRequests";
import {
  buildCompetitionGamesRequest,
  buildFilteredPrematchGamesRequest,
  buildPrematchGamesFallbackRequest,
  type GamesPlace,
} from "./prematchGamesRequests";
import type { SportFilterController } from "./SportFilterController";
import { noFilter } from "./SportFilterState";

const everywhere: GamesPlace = { competitionId: 0, regionId: 0, sportId: 0 };

/** The games of a competition or a region, for one page. */
export class PrematchGamesController extends ChangeNotifier {
  /** The next ones first. */
  games: readonly GameModel[] = [];
  headMarketFilter: HeadMarketFilter = "winner";

  private place = everywhere;
  private isFallbackSent = false;
  private readonly subscription: SportSubscription;
  private readonly named = namePageRequests();

  constructor(
    private readonly mode: SportListMode,
    backend: Backend,
    private readonly filter: SportFilterController,
  ) {
    super();
    this.subscription = new SportSubscription(backend);
    this.own(this.subscription.addListener(() => this.onGames()));
    this.own(() => this.subscription.dispose());
  }

  get status(): LoadStatus {
    return this.subscription.status;
  }

  /** Running and upcoming games. */
  select(place: Partial<GamesPlace>) {
    this.open({ ...everywhere, ...place }, buildCompetitionGamesRequest);
  }

  /** Upcoming games that start within so many seconds, 0 for all, as far as the filter lets them. */
  selectWithTimeFilter(place: Partial<GamesPlace>, seconds = 0) {
    const filter = this.mode === "sport" ? this.filter.filter : noFilter;
    this.open({ ...everywhere, ...place }, (place) =>
      buildFilteredPrematchGamesRequest(place, seconds, filter),
    );
  }

  retry() {
    this.subscription.retry();
  }

  setHeadMarketFilter(filter: HeadMarketFilter) {
    this.headMarketFilter = filter;
    this.notify();
  }

  private open(place: GamesPlace, build: (place: GamesPlace) => Command) {
    this.place = place;
    this.isFallbackSent = false;
    this.subscription.open(this.named(build(place)));
  }

  private onGames() {
    const { status, games } = this.subscription;
    const isEmpty = status === "loaded" && games.length === 0;
    if (isEmpty && this.place.competitionId !== 0 && !this.isFallbackSent) {
      this.isFallbackSent = true;
      this.subscription.open(this.named(buildPrematchGamesFallbackRequest(this.place)));
      return;
    }
    const shown = this.mode === "sport" ? this.filter.applyGameListFilters(games) : games;
    this.games = [...shown].sort(byStart);
    this.notify();
  }
}

const byStart = (a: GameModel, b: GameModel) => a.fields.startTs - b.fields.startTs || a.id - b.id;
