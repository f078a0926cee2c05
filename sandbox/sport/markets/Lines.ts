import type { Forecast, Measure } from "../odds/Forecast";

interface Line {
  readonly middle: number;
  /** From one line to the next. */
  readonly step: number;
}

/** How far the chance to end above the middle line may be from even before the lines move. */
const imbalance = 0.2;

/**
 * Where the totals and handicaps of one game are drawn. They follow what is expected, but not every
 * little change: a bettor wants to find the line again that was there a minute ago.
 */
export class Lines {
  private readonly lines = new Map<string, Line>();

  /** The middle line first. All lie halfway between two whole numbers. */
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
