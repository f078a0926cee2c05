import type { Score } from "../play/Play";

/** The number in a final score that an outcome depends on, such as the total. */
export type Measure = (home: number, away: number) => number;

export const margin: Measure = (home, away) => home - away;
export const total: Measure = (home, away) => home + away;
export const ofHome: Measure = (home) => home;
export const ofAway: Measure = (_home, away) => away;
export const lower: Measure = Math.min;
export const parity: Measure = (home, away) => (home + away) % 2;

/** The probabilities of the final scores. */
export interface Forecast {
  readonly mean: Score;
  /**
   * The probability that the measure ends between two bounds. Ending exactly on a bound counts half.
   * That only happens with ties that overtime decides: all other bounds end in .5.
   */
  chance(measure: Measure, from: number, to: number): number;
}

export interface Cell extends Score {
  readonly chance: number;
}

/** Lists every final score with its probability. For goals and sets. */
export class CellForecast implements Forecast {
  readonly mean: Score;

  constructor(readonly cells: readonly Cell[]) {
    let home = 0;
    let away = 0;
    for (const cell of cells) {
      home += cell.home * cell.chance;
      away += cell.away * cell.chance;
    }
    this.mean = { home, away };
  }

  chance(measure: Measure, from: number, to: number): number {
    let sum = 0;
    for (const cell of this.cells) {
      const value = measure(cell.home, cell.away);
      if (value > from && value < to) sum += cell.chance;
      else if (value === from || value === to) sum += cell.chance / 2;
    }
    return sum;
  }
}

export interface Spread {
  readonly home: number;
  readonly away: number;
  /** Covariance of both sides' points. */
  readonly both: number;
}

/** Two normal distributions, for sports with so many points that single scores don't matter. */
export class BellForecast implements Forecast {
  constructor(
    readonly mean: Score,
    private readonly variance: Spread,
  ) {}

  /** Works for measures that are sums or differences. */
  chance(measure: Measure, from: number, to: number): number {
    const home = measure(1, 0);
    const away = measure(0, 1);
    const mean = home * this.mean.home + away * this.mean.away;
    const variance =
      home * home * this.variance.home +
      away * away * this.variance.away +
      2 * home * away * this.variance.both;
    const deviation = Math.sqrt(Math.max(variance, 0.01));
    return below((to - mean) / deviation) - below((from - mean) / deviation);
  }
}

/** The cumulative standard normal distribution, approximated to three digits. */
function below(value: number): number {
  return 1 / (1 + Math.exp(-1.5976 * value - 0.07056 * value ** 3));
}
