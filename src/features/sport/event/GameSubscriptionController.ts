import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import { namePageRequests } from "@/core/backend/namePageRequests";
import { readJsonPath } from "@/core/backend/readJsonPath";
import { isSubscriptionUpdate } from "@/core/backend/subscriptions";
import type { Preferences } from "@/core/platform/Preferences";
import type { GameModel } from "@/core/sport/GameModel";
import { SportSubscription } from "@/core/sport/SportSubscription";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { buildGameRequest } from "./buildGameRequest";
import type { FetchRaceInfo } from "./fetchRaceInfo";
import { GameMarkets } from "./GameMarkets";
import { GameViewSections } from "./GameViewSections";
import type { PinnedMarketsState } from "./PinnedMarketsState";
import type { RaceInfoModel } from "./RaceInfoModel";

/** Races that the racing feed knows: neither specials nor races far ahead. */
const sportsWithRaceInfo = new Set([31, 184]);

/** One game, kept current for as long as its page is open. */
export class GameSubscriptionController extends ChangeNotifier {
  gameId = 0;
  raceInfo: RaceInfoModel | undefined;
  readonly markets: GameMarkets;
  readonly sections: GameViewSections;

  private readonly subscription: SportSubscription;
  private rid: string | undefined;
  private hasEnded = false;

  constructor(
    private readonly backend: Backend,
    preferences: Preferences,
    pinned: PinnedMarketsState,
    private readonly fetchRaceInfo: FetchRaceInfo,
  ) {
    super();
    this.subscription = new SportSubscription(backend);
    this.sections = new GameViewSections(preferences);
    this.markets = new GameMarkets(this.sections, pinned);
  }

  /** The game as it was last known, also while it is asked for anew. */
  get game(): GameModel | undefined {
    return this.subscription.find(this.gameId);
  }

  get status(): LoadStatus {
    const { status } = this.subscription;
    if (status === "init") return "loading";
    if (status !== "loaded") return status;
    return this.game && !this.hasEnded ? "loaded" : "gameNotFound";
  }

  /** No price can be picked: the game takes no bets, or its prices are no longer kept current. */
  get isLocked(): boolean {
    return this.status === "error" || this.game?.fields.isBlocked === true;
  }

  start(gameId: number) {
    this.own(() => this.markets.dispose());
    this.own(() => this.subscription.dispose());
    this.own(this.subscription.addListener(() => this.onGame()));
    this.gameId = gameId;
    this.markets.start();
    const request = namePageRequests()(buildGameRequest(gameId));
    this.rid = request.rid;
    this.subscription.open(request);
    this.own(this.backend.answers.listen((answer) => this.onAnswer(answer)));
  }

  retry() {
    this.subscription.retry();
  }

  async loadRaceInfo() {
    const request = new AbortController();
    this.own(() => request.abort(), "race info");
    const raceInfo = await this.fetchRaceInfo(this.gameId, request.signal);
    if (request.signal.aborted) return;
    this.raceInfo = raceInfo;
    this.notify();
  }

  private onGame() {
    if (this.game) this.markets.show(this.game);
    this.notify();
  }

  /** Comes after the subscription has taken the answer. */
  private onAnswer(answer: CustomCorvexAnswer) {
    const { subid } = this.subscription;
    const sportId = this.game?.fields.sport.id ?? 0;
    if (answer.rid === this.rid) {
      this.setEnded(false);
      if (sportsWithRaceInfo.has(sportId)) this.loadRaceInfo();
    } else if (isSubscriptionUpdate(subid, answer)) {
      // Of a game that has ended a push may name nothing any more.
      const news = readJsonPath(answer, [subid, "sport", sportId], "map");
      this.setEnded(!news || Object.keys(news).length === 0);
    }
  }

  private setEnded(hasEnded: boolean) {
    if (hasEnded === this.hasEnded) return;
    this.hasEnded = hasEnded;
    this.notify();
  }
}
