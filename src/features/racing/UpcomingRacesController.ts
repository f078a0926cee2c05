import type { Backend } from "@/core/backend/Backend";
import { racingValues } from "@/core/brand/racingValues";
import type { ListedGame } from "@/core/sport/compareGames";
import { byStart, GameListSubscription } from "@/core/sport/GameListSubscription";
import type { FetchRaceInfo } from "@/features/sport/event/fetchRaceInfo";
import type { RaceInfoModel } from "@/features/sport/event/RaceInfoModel";
import { buildUpcomingRacesRequest } from "./racingRequests";
import type { RacingTypeEnum } from "./racingTypes";
import { startOf, watchStarts } from "./watchStarts";

/** The next races of horses, or of greyhounds, each with its card from the racing feed. */
export class UpcomingRacesController extends GameListSubscription {
  private readonly cards = new Map<number, RaceInfoModel>();
  private readonly requests = new Map<number, AbortController>();
  private readonly started = new Set<string>();

  constructor(
    private readonly type: RacingTypeEnum,
    backend: Backend,
    private readonly fetchRaceInfo: FetchRaceInfo,
  ) {
    super(backend, (races) =>
      byStart(races)
        .filter((race) => !this.started.has(startOf(race)))
        .slice(0, racingValues.upcomingRaces),
    );
  }

  start() {
    this.own(() => this.endRequests(() => true));
    this.own(this.addListener(() => this.followRaces()));
    this.own(watchStarts(this, (race) => this.drop(race)));
    this.open(() => buildUpcomingRacesRequest(this.type));
  }

  /** `undefined` until the feed has answered. An empty card if it doesn't have the race. */
  raceInfoOf(gameId: number): RaceInfoModel | undefined {
    return this.cards.get(gameId);
  }

  private drop(race: ListedGame) {
    // An earlier race is still listed: the phone's clock is fast, and the backend knows better.
    if (race.id !== this.games[0]?.id) return;
    this.started.add(startOf(race));
    this.rearrange();
  }

  /** Loads the cards of new races in parallel. */
  private followRaces() {
    const { games } = this;
    const isGone = (gameId: number) => games.every(({ id }) => id !== gameId);
    this.endRequests(isGone);
    for (const { id } of games) if (!this.requests.has(id)) this.loadRaceInfo(id);
  }

  private async loadRaceInfo(gameId: number) {
    const request = new AbortController();
    this.requests.set(gameId, request);
    const card = await this.fetchRaceInfo(gameId, request.signal);
    if (request.signal.aborted) return;
    this.cards.set(gameId, card);
    this.notify();
  }

  private endRequests(isOver: (gameId: number) => boolean) {
    for (const [gameId, request] of this.requests) {
      if (!isOver(gameId)) continue;
      request.abort();
      this.requests.delete(gameId);
      this.cards.delete(gameId);
    }
  }
}
