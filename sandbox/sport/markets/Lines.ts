import type { Forecast, Measure } from "../odds/Forecast";

interface Line {
  readonly middle: number;
  /** Distance from one line to the next: 1 between 2.5 and 3.5. */
  readonly step: number;
}

/**
 * The lines move once the probability to end above the middle one differs from 0.5 by more than this.
 */
const imbalance = 0.2;

/**
 * The lines of a game's totals and handicaps. They follow the forecast, but not every small change, so
 * that players find the same line again a minute later.
 */
export class Lines {
  private readonly lines = new Map<string, Line>();

  /**
   * Returns the lines, the middle one first. All are half numbers, such as 2.5, so that a score never
   * ends on one.
   */
  around(name: string, forecast: Forecast, measure: Measure, count: number): readonly number[] {
    let line = this.lines.get(name);
    const above = line && forecast.chance(measure, line.middle, Number.POSITIVE_INFINITY);
    if (!line || above === undefined || Math.abs(above - 0.5) > imbalance) {
      const { home, away } = forecast.mean;
      const middle = Math.round(measure(home, away) - 0.5) + 0.5;
      line = { middle, step: line?.step ?? Math.ceil((home + away) / 75) };
      this.lines.set(name, line);
    }
    const { middle, step } = line;
    return [middle, middle - step, middle + step].slice(0, count);
  }
}
