import type { Backend } from "@/core/backend/Backend";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import type { Command, JsonObject } from "@/core/backend/protocol";
import { TreeSubscription } from "@/core/backend/TreeSubscription";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import type { Preferences } from "@/core/platform/Preferences";
import type { GameModel } from "@/core/sport/GameModel";
import { wholeGameQueryFields } from "@/core/sport/queries/wholeGameQueryFields";
import { SportTreeStore } from "@/core/sport/SportTreeStore";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { FetchRaceInfo } from "./fetchRaceInfo";
import { GameMarkets } from "./GameMarkets";
import { GameViewSections } from "./GameViewSections";
import type { PinnedMarketsState } from "./PinnedMarketsState";
import type { RaceInfoModel } from "./RaceInfoModel";

/**
 * Horse and greyhound races, for which there is a racing feed. It lacks special bets and races far
 * ahead.
 */
const sportsWithRaceInfo = new Set([31, 184]);

/** The game of an open page, kept current by a subscription. */
export class GameSubscriptionController extends ChangeNotifier {
  gameId = 0;
  raceInfo: RaceInfoModel | undefined;
  readonly markets: GameMarkets;
  readonly sections: GameViewSections;

  private readonly store = new SportTreeStore();
  private readonly subscription: TreeSubscription;
  private hasEnded = false;

  constructor(
    backend: Backend,
    preferences: Preferences,
    pinned: PinnedMarketsState,
    private readonly fetchRaceInfo: FetchRaceInfo,
  ) {
    super();
    this.subscription = new TreeSubscription(backend, {
      replaceAll: (tree) => this.begin(tree),
      applyUpdate: (delta) => this.follow(delta),
    });
    this.sections = new GameViewSections(preferences);
    this.markets = new GameMarkets(this.sections, pinned);
  }

  /** The game as last received, also while it's reloading. */
  get game(): GameModel | undefined {
    return this.store.find(this.gameId);
  }

  get status(): LoadStatus {
    const { status } = this.subscription;
    if (status === "init") return "loading";
    if (status !== "loaded") return status;
    return this.game && !this.hasEnded ? "loaded" : "gameNotFound";
  }

  /** True if no price can be picked: the game takes no bets, or its prices are stale. */
  get isLocked(): boolean {
    return this.subscription.isStale || this.game?.fields.isBlocked === true;
  }

  start(gameId: number) {
    this.own(() => this.markets.dispose());
    this.own(() => this.subscription.dispose());
    this.own(this.subscription.addListener(() => this.onGame()));
    this.gameId = gameId;
    this.markets.start();
    this.subscription.open(() => buildGameRequest(gameId));
  }

  readonly retry = () => this.subscription.refresh();

  async loadRaceInfo() {
    const request = new AbortController();
    this.own(() => request.abort(), "race info");
    const raceInfo = await this.fetchRaceInfo(this.gameId, request.signal);
    if (request.signal.aborted) return;
    this.raceInfo = raceInfo;
    this.notify();
  }

  private begin(tree: JsonObject) {
    this.store.replaceAll(tree);
    this.hasEnded = false;
    if (sportsWithRaceInfo.has(this.game?.fields.sport.id ?? 0)) this.loadRaceInfo();
  }

  /** When a game has ended, the push has an empty sport, or none at all. */
  private follow(delta: JsonObject) {
    const sportId = this.game?.fields.sport.id;
    this.store.applyUpdate(delta);
    const { sport } = delta;
    const news = isJsonObject(sport) ? sport[sportId ?? 0] : undefined;
    this.hasEnded = sportId !== undefined && !(isJsonObject(news) && Object.keys(news).length > 0);
  }

  private onGame() {
    if (this.game) this.markets.show(this.game);
    this.notify();
  }
}

/** Subscribes to one game with all its markets and outcomes. */
const buildGameRequest = (gameId: number): Command => ({
  command: "get",
  params: { source: "betting", what: wholeGameQueryFields, where: { game: { id: gameId } } },
  rid: `SUBS_GAME_${gameId}`,
});
