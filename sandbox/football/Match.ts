import type { Clock } from "../Clock";
import type { Item, ItemStore } from "../ItemStore";
import type { Random } from "../Random";
import { chanceOf, priceOf, type Score } from "./chances";
import { bothTeamsToScore, type MarketKind, matchResult, totalGoals } from "./markets";

const half = 45;
const pause = 15;
const whole = half + pause + half;
const goalsPerMatch = { home: 1.5, away: 1.2 };

export interface Team {
  readonly id: number;
  readonly name: string;
}

/** What a match needs of the world around it. */
export interface Ground {
  readonly clock: Clock;
  readonly random: Random;
  readonly store: ItemStore;
  readonly nextId: () => number;
}

/** One game from its announcement to its end, with its markets and their prices. */
export class Match {
  readonly item: Item;
  private readonly markets = new Map<MarketKind, Item>();
  private readonly halves = [
    { home: 0, away: 0 },
    { home: 0, away: 0 },
  ];
  /** Minutes since kick-off that have been played out, the pause included. */
  private minute = 0;
  /** How the bettors' opinion of each team wanders; prices follow it. */
  private readonly opinion = { home: 1, away: 1 };

  constructor(
    private readonly ground: Ground,
    competition: Item,
    readonly teams: readonly [Team, Team],
    readonly kickOff: number,
    private readonly onEnd: () => void,
  ) {
    const [home, away] = teams;
    this.item = ground.store.add(
      {
        id: ground.nextId(),
        team1_id: home.id,
        team1_name: home.name,
        team2_id: away.id,
        team2_name: away.name,
        start_ts: Math.floor(kickOff / 1000),
        type: 2,
        is_live: 0,
        is_blocked: 0,
        visible_in_prematch: 1,
        promoted: ground.random.next() < 0.5,
        show_type: "",
        sport_alias: "Soccer",
        is_stat_available: false,
        text_info: "",
        info: {},
        stats: {},
      },
      competition,
    );
    for (const kind of [matchResult, totalGoals(2.5), bothTeamsToScore]) this.open(kind);
    this.move();
  }

  get isLive(): boolean {
    return this.ground.clock.now >= this.kickOff;
  }

  private get score(): Score {
    const [first, second] = this.halves;
    return { home: first!.home + second!.home, away: first!.away + second!.away };
  }

  /** Brings the match up to the present, and comes back for what happens next. */
  private move() {
    const { clock, random } = this.ground;
    const elapsed = Math.floor((clock.now - this.kickOff) / 60_000);
    const scored = this.playUntil(Math.min(elapsed, whole));
    if (elapsed >= whole) return this.end();
    if (this.isLive) this.showLive();
    if (scored) this.suspend();
    for (const side of ["home", "away"] as const) {
      const wandered = this.opinion[side] * random.between(0.97, 1.03);
      this.opinion[side] = Math.min(Math.max(wandered, 0.7), 1.4);
    }
    this.updatePrices();
    const rest = this.isLive ? random.between(2000, 8000) : random.between(10_000, 40_000);
    clock.after(this.isLive ? rest : Math.min(rest, this.kickOff - clock.now), () => this.move());
  }

  /** Plays the minutes that are due, and tells whether the last of them brought a goal. */
  private playUntil(elapsed: number): boolean {
    let scored = false;
    for (; this.minute < elapsed; this.minute++) {
      scored = false;
      if (this.minute >= half && this.minute < half + pause) continue;
      const current = this.halves[this.minute < half ? 0 : 1]!;
      for (const side of ["home", "away"] as const) {
        if (this.ground.random.next() >= goalsPerMatch[side] / (2 * half)) continue;
        current[side]++;
        scored = true;
      }
    }
    return scored;
  }

  private showLive() {
    const [first, second] = this.halves;
    const isPause = this.minute >= half && this.minute < half + pause;
    const isSecondHalf = this.minute >= half + pause;
    const played = isSecondHalf ? this.minute - pause : Math.min(this.minute, half);
    const halves = isSecondHalf ? [first!, second!] : [first!];
    this.ground.store.change(this.item, {
      type: 1,
      is_live: 1,
      text_info: halves.map(({ home, away }) => `(${home}:${away})`).join(" "),
      info: {
        current_game_state: isPause ? "Half Time" : isSecondHalf ? "set2" : "set1",
        current_game_time: isPause ? "" : String(played),
        score1: String(this.score.home),
        score2: String(this.score.away),
      },
      stats: Object.fromEntries(
        halves.map(({ home, away }, index) => [
          `score_set${index + 1}`,
          { team1_value: home, team2_value: away },
        ]),
      ),
    });
  }

  /** Nobody can bet for a moment after a goal. */
  private suspend() {
    const { clock, random, store } = this.ground;
    store.change(this.item, { is_blocked: 1 });
    clock.after(random.between(8000, 20_000), () => store.change(this.item, { is_blocked: 0 }));
  }

  private updatePrices() {
    const played = this.minute < half ? this.minute : Math.max(half, this.minute - pause);
    const remaining = 1 - played / (2 * half);
    const expected = {
      home: goalsPerMatch.home * this.opinion.home * remaining,
      away: goalsPerMatch.away * this.opinion.away * remaining,
    };
    for (const [kind, market] of [...this.markets]) {
      const chances = kind.outcomes.map(({ wins }) => chanceOf(wins, this.score, expected));
      if (kind !== matchResult && chances.some((chance) => chance > 0.99)) {
        this.close(kind, market);
        continue;
      }
      for (const [index, event] of [...market.children.values()].entries()) {
        this.ground.store.change(event, { price: priceOf(chances[index]!) });
      }
    }
  }

  private open(kind: MarketKind) {
    const { store, nextId } = this.ground;
    const market = store.add({ id: nextId(), ...kind.fields }, this.item);
    for (const { fields } of kind.outcomes) store.add({ id: nextId(), ...fields }, market);
    this.markets.set(kind, market);
    store.change(this.item, { markets_count: this.markets.size });
  }

  /** A market that is as good as decided goes. */
  private close(kind: MarketKind, market: Item) {
    this.markets.delete(kind);
    this.ground.store.remove(market);
    this.ground.store.change(this.item, { markets_count: this.markets.size });
  }

  private end() {
    this.ground.store.remove(this.item);
    this.onEnd();
  }
}
