import type { Backend } from "@/core/backend/Backend";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import type { ListedGame } from "@/core/sport/compareGames";
import { GameListSubscription } from "@/core/sport/GameListSubscription";
import { type GameFields, GameModel } from "@/core/sport/GameModel";
import type { MarketModel } from "@/core/sport/MarketModel";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import {
  buildSportMarketsRequest,
  buildSportScoresRequest,
  type SportListMode,
} from "./liveRequests";
import type { SportFilterController } from "./SportFilterController";

/** A cache entry: the last result of `complete`, and what it was made of. */
interface Known {
  readonly base: GameFields;
  readonly score: GameFields | undefined;
  readonly markets: readonly MarketModel[];
  readonly result: GameModel;
}

const noMarkets: readonly MarketModel[] = [];

/**
 * Scores and main markets of the selected sport, which change every second. In two subscriptions, since
 * the one for markets leaves out games whose main markets are closed.
 */
export class LiveSportDetails extends ChangeNotifier {
  sportId: number | undefined;
  private readonly scores: GameListSubscription;
  private readonly markets: GameListSubscription;
  private readonly known = new Map<number, Known>();

  constructor(
    private readonly mode: SportListMode,
    backend: Backend,
    private readonly filter: SportFilterController,
  ) {
    super();
    this.scores = new GameListSubscription(backend);
    this.markets = new GameListSubscription(backend);
    for (const part of [this.scores, this.markets]) {
      this.own(part.addListener(() => this.notify()));
      this.own(() => part.dispose());
    }
  }

  get status(): LoadStatus {
    const both = [this.scores.status, this.markets.status];
    return both.find((status) => status !== "loaded") ?? "loaded";
  }

  get isStale(): boolean {
    return this.scores.isStale || this.markets.isStale;
  }

  open(sportId: number) {
    const { mode, filter } = this;
    this.sportId = sportId;
    this.scores.open(() => buildSportScoresRequest(mode, sportId, filter.filter));
    this.markets.open(() => buildSportMarketsRequest(mode, sportId, filter.filter));
  }

  refresh() {
    this.scores.refresh();
    this.markets.refresh();
  }

  /**
   * Adds the current score and prices to a game. For sports that aren't visible, these are as the player
   * last saw them. Returns the same object until something changes.
   */
  complete({ id, fields: base }: GameModel): GameModel {
    const known = this.known.get(id);
    const score = this.scores.find(id)?.fields ?? known?.score;
    const markets = this.markets.find(id)?.markets ?? this.formerMarkets(base, known);
    const hasSameFields = known?.base === base && known.score === score;
    if (hasSameFields && known.markets === markets) return known.result;
    const fields = hasSameFields ? known.result.fields : addScore(base, score);
    const result = new GameModel(fields, markets);
    this.known.set(id, { base, score, markets, result });
    return result;
  }

  /** Drops cached data of all other games. */
  keep(games: readonly ListedGame[]) {
    const ids = new Set(games.map(({ id }) => id));
    for (const id of this.known.keys()) if (!ids.has(id)) this.known.delete(id);
  }

  /**
   * The markets of a game that the subscription to markets doesn't include: while that is loading, the
   * last ones that the game had, afterwards none.
   */
  private formerMarkets({ sport }: GameFields, known: Known | undefined) {
    const areMarketsThere = sport.id === this.sportId && this.markets.status === "loaded";
    return areMarketsThere ? noMarkets : (known?.markets ?? noMarkets);
  }
}

function addScore(base: GameFields, score: GameFields | undefined): GameFields {
  // Until the score has loaded, we don't know whether the game takes bets. The scores are cleared, since
  // cricket would show 0. It counts as live, even if it has begun before its start time.
  if (!score) return { ...base, score1: "", score2: "", isBlocked: true, isLive: true };
  const { info, liveData, score1, score2, textInfo, isBlocked, isLive } = score;
  const { isStatAvailable, marketsCount, sportcastId } = score;
  const live = { info, liveData, score1, score2, textInfo, isBlocked, isLive };
  return { ...base, ...live, isStatAvailable, marketsCount, sportcastId };
}
