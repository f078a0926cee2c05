import type { Random } from "../../Random";
import {
  BellForecast,
  type Cell,
  CellForecast,
  type Forecast,
  type Spread,
} from "../odds/Forecast";
import { chanceOfWinning, forecastRace, isWon, type Race } from "../odds/race";
import { add, type CommonRules, nil, type Play, type Scope, type Score, type Side } from "./Play";

/** Rules of a sport played in sets, each a race for points. */
export interface SetRules extends CommonRules {
  readonly match: Race;
  readonly set: Race;
  /** The deciding set, if it has other rules. */
  readonly lastSet?: Race;
  /** Seconds between two points, and between two sets. */
  readonly seconds: number;
  readonly pause: number;
  /** Clients only see who won a set, not its points, as with the frames of snooker. */
  readonly hidesPoints?: true;
  /** The points of a set are games, in which the sides take turns to serve. */
  readonly isTennis?: true;
}

export class SetsPlay implements Play {
  isOver = false;
  score = nil;
  protected sets: readonly Score[] = [];
  protected isPause = true;

  /** `chance` is the probability that home wins a point. */
  constructor(
    protected readonly rules: SetRules,
    protected readonly chance: number,
    protected readonly random: Random,
  ) {}

  readonly time = "";

  get periods() {
    return this.rules.hidesPoints ? [] : this.sets;
  }

  get period() {
    return this.sets.length + (this.isPause ? 1 : 0);
  }

  get state() {
    return this.isOver ? "finished" : `set${this.sets.length}`;
  }

  step(): number {
    if (this.isPause) {
      this.sets = [...this.sets, nil];
      this.isPause = false;
    }
    const winner = this.playPoint();
    const rest = this.rules.seconds * this.random.between(0.6, 1.4);
    if (!winner) return rest;
    const set = add(this.sets.at(-1)!, { ...nil, [winner]: 1 });
    const isSetWon = isWon(this.raceOf(this.period), set.home, set.away);
    this.sets = this.sets.with(-1, set);
    if (!isSetWon) return rest;
    this.score = add(this.score, { ...nil, [winner]: 1 });
    this.isOver = isWon(this.rules.match, this.score.home, this.score.away);
    this.isPause = true;
    return this.rules.pause * this.random.between(0.8, 1.2);
  }

  forecast(scope: Scope, opinion: Score): Forecast | undefined {
    const { period } = this;
    if (typeof scope === "number") {
      return scope < period ? undefined : new CellForecast(this.forecastSet(scope, opinion));
    }
    if (scope === "points" && this.rules.hidesPoints) return undefined;
    const present = new CellForecast(this.forecastSet(period, opinion));
    const next = new CellForecast(this.forecastSet(period + 1, opinion));
    const chances = [chanceOfWinning(present.cells), chanceOfWinning(next.cells)] as const;
    const match = forecastRace(this.rules.match, this.score, (home, away) =>
      home + away + 1 === period ? chances[0] : chances[1],
    );
    return scope === "points" ? this.forecastPoints(present, next, match) : new CellForecast(match);
  }

  /**
   * Simulates one step. Returns the winner of a point; `undefined` if the point isn't decided yet, as
   * within a game of tennis.
   */
  protected playPoint(): Side | undefined {
    return this.random.next() < this.chance ? "home" : "away";
  }

  /** The probability that home wins the next point of a set, by the set's score. */
  protected chanceInSet(_period: number, opinion: Score): (home: number, away: number) => number {
    const chance = tilt(this.chance, opinion);
    return () => chance;
  }

  private forecastSet(period: number, opinion: Score): Cell[] {
    const isPresent = period === this.period && !this.isPause;
    const from = isPresent ? this.sets.at(-1)! : nil;
    return forecastRace(this.raceOf(period), from, this.chanceInSet(period, opinion));
  }

  /**
   * Forecasts the points of all sets together: those played, the current one, and as many as are
   * expected to follow.
   */
  private forecastPoints(present: CellForecast, next: CellForecast, match: Cell[]): Forecast {
    let expected = 0;
    let squared = 0;
    for (const { home, away, chance } of match) {
      const further = home + away - this.period;
      expected += further * chance;
      squared += further ** 2 * chance;
    }
    const spread = squared - expected ** 2;
    const played = this.sets.slice(0, this.period - 1).reduce(add, nil);
    const [now, then] = [spreadOf(present), spreadOf(next)];
    const { home, away } = next.mean;
    return new BellForecast(
      add(add(played, present.mean), { home: expected * home, away: expected * away }),
      {
        home: now.home + expected * then.home + spread * home * home,
        away: now.away + expected * then.away + spread * away * away,
        both: now.both + expected * then.both + spread * home * away,
      },
    );
  }

  private raceOf(period: number): Race {
    const { match, set, lastSet = set } = this.rules;
    return period === 2 * match.target - 1 ? lastSet : set;
  }
}

/** Adjusts home's probability to the bettors' opinion. */
export function tilt(chance: number, opinion: Score): number {
  const home = chance * opinion.home;
  return home / (home + (1 - chance) * opinion.away);
}

function spreadOf({ cells, mean }: CellForecast): Spread {
  const spread = { home: 0, away: 0, both: 0 };
  for (const cell of cells) {
    const home = cell.home - mean.home;
    const away = cell.away - mean.away;
    spread.home += home * home * cell.chance;
    spread.away += away * away * cell.chance;
    spread.both += home * away * cell.chance;
  }
  return spread;
}
