import type { JsonObject } from "../../src/core/backend/protocol";
import type { Clock } from "../Clock";
import type { Item, ItemStore } from "../ItemStore";
import type { Random } from "../Random";
import type { Sport } from "./data/sports";
import { GameMarkets, type Market } from "./markets/GameMarkets";
import { Lines } from "./markets/Lines";
import type { MarketBook } from "./markets/MarketBook";
import { offerMarkets } from "./markets/offerMarkets";
import { settleOutcome, type Verdict } from "./markets/settleOutcome";
import { finalScore } from "./play/finalScore";
import type { Play, Score } from "./play/Play";
import { startPlay } from "./play/startPlay";
import { hasFewPoints } from "./play/TimedPlay";
import { showScore } from "./showScore";

/** Dependencies that all games and races of a world share. */
export interface Ground {
  readonly clock: Clock;
  readonly random: Random;
  readonly store: ItemStore;
  readonly nextId: () => number;
  readonly playedGames: Game[];
}

export interface Team {
  readonly id: number;
  readonly name: string;
  /** From -1 to 1. */
  readonly strength: number;
}

const minute = 60_000;

/**
 * One game from its announcement to its end. Play and prices advance by themselves. What is set by hand
 * stays until `resume`, and reaches clients with the world's next push.
 */
export class Game {
  readonly item: Item;
  isOver = false;
  onEnd?: () => void;
  readonly play: Play;
  private readonly markets: GameMarkets;
  private readonly lines = new Lines();
  private readonly watchers: (() => void)[] = [];
  /** Factors by which bettors over- or underrate each side. They drift randomly, and prices follow. */
  private opinion: Score = { home: 1, away: 1 };
  /** When the game's next attack or point is played. */
  private due: number;
  private isSuspended = false;

  constructor(
    private readonly ground: Ground,
    readonly sport: Sport,
    private readonly book: MarketBook,
    competition: Item,
    readonly teams: readonly [Team, Team],
    readonly kickOff: number,
    fields: JsonObject = {},
  ) {
    const { store, random, nextId } = ground;
    const [home, away] = teams;
    this.item = store.add(
      {
        id: nextId(),
        team1_id: home.id,
        team1_name: home.name,
        team2_id: away.id,
        team2_name: away.name,
        start_ts: Math.floor(kickOff / 1000),
        type: 2,
        is_live: 0,
        is_blocked: 0,
        visible_in_prematch: 1,
        show_type: "",
        sport_alias: sport.alias,
        text_info: "",
        info: {},
        stats: {},
        ...fields,
      },
      competition,
    );
    this.due = kickOff;
    this.play = startPlay(sport.rules, home.strength - away.strength, random);
    this.markets = new GameMarkets(store, this.item, nextId);
  }

  get isLive(): boolean {
    return this.kickOff <= this.ground.clock.now && !this.play.isOver;
  }

  /** False for live games and for ended ones, which stay listed for a moment. */
  get isComing(): boolean {
    return this.kickOff > this.ground.clock.now;
  }

  /** Simulates the game up to now if it began earlier, then starts its updates. */
  start() {
    while (this.isDue) this.playOn();
    if (this.play.isOver) this.end();
    else this.update();
  }

  /** Finds a market by its type. If it has several lines, returns the middle one. */
  market(type: string): Market {
    return this.markets.find(type)[0]!;
  }

  /** Sets the prices by hand, one for each outcome. */
  setPrices(type: string, ...prices: number[]) {
    this.markets.post(this.market(type), prices);
    this.markets.held.add(type);
  }

  /** Suspends one type of market, or the whole game. */
  suspend(type?: string) {
    if (type === undefined) return this.block(true);
    for (const market of this.markets.find(type)) this.markets.post(market, []);
    this.markets.held.add(type);
  }

  /** Ends the effect of `suspend` and `setPrices`. */
  resume(type?: string) {
    if (type === undefined) return this.block(false);
    this.markets.held.delete(type);
    this.updateMarkets();
  }

  end() {
    if (this.isOver) return;
    this.isOver = true;
    this.ground.playedGames.push(this);
    this.ground.store.remove(this.item);
    this.onEnd?.();
    for (const tell of this.watchers) tell();
  }

  whenOver(tell: () => void) {
    this.watchers.push(tell);
  }

  /**
   * Returns a function that settles the outcome once the game is over. Call `judge` while the market is
   * open: it may be gone by the end.
   */
  judge(event: Item): () => Verdict {
    const { outcome, scope } = this.markets.findRule(event);
    return () => settleOutcome(outcome, finalScore(this.play, scope, this.sport.rules));
  }

  private get isDue(): boolean {
    return this.due <= this.ground.clock.now && !this.play.isOver;
  }

  private playOn() {
    this.due += this.play.step() * 1000;
  }

  private block(isSuspended: boolean) {
    this.isSuspended = isSuspended;
    this.ground.store.change(this.item, { is_blocked: isSuspended ? 1 : 0 });
  }

  private move() {
    if (this.isOver) return;
    const { score } = this.play;
    if (this.isDue) this.playOn();
    const { rules } = this.sport;
    if (this.play.score !== score && "minutes" in rules && hasFewPoints(rules)) this.pause();
    if (this.isLive && this.ground.random.next() < 0.01) this.pauseMarket();
    this.update();
  }

  /** Suspends the game for some seconds after a goal. */
  private pause() {
    const { clock, random, store } = this.ground;
    store.change(this.item, { is_blocked: 1 });
    clock.after(random.between(8000, 20_000), () => {
      if (!this.isSuspended) store.change(this.item, { is_blocked: 0 });
    });
  }

  /** Suspends a random market for some seconds, as bookmakers do now and then. */
  private pauseMarket() {
    const { clock, random } = this.ground;
    const type = random.pick(this.markets.types);
    this.markets.paused.add(type);
    clock.after(random.between(10_000, 40_000), () => {
      this.markets.paused.delete(type);
      if (!this.isOver) this.updateMarkets();
    });
  }

  /** Updates the score and prices, and schedules the next update. */
  private update() {
    const { clock, random, store } = this.ground;
    if (this.kickOff <= clock.now) {
      store.change(this.item, { type: 1, is_live: 1, ...showScore(this.play) });
    }
    if (this.play.isOver) {
      this.suspend();
      clock.after(random.between(0.3, 1) * minute, () => this.end());
      return;
    }
    const { home, away } = this.opinion;
    this.opinion = { home: this.wander(home), away: this.wander(away) };
    this.updateMarkets();
    const rest = this.isLive ? random.between(1, 2) : random.between(5, 15);
    clock.after(Math.min(rest * minute, this.due - clock.now), () => this.move());
  }

  private wander(opinion: number): number {
    return 1 + (opinion - 1) * 0.97 + this.ground.random.between(-0.01, 0.01);
  }

  private updateMarkets() {
    const { rules } = this.sport;
    this.markets.update(offerMarkets(rules, this.play, this.opinion, this.book, this.lines));
  }
}
