import { type Forecast, margin, ofAway, ofHome, total } from "../odds/Forecast";
import type { Play, Scope, Score } from "../play/Play";
import type { Lines } from "./Lines";
import type { MarketBook, MarketKind, MarketName } from "./MarketBook";

export interface Offer {
  readonly kind: MarketKind;
  readonly forecast: Forecast;
  /** 1 for the line in the middle, and for a market that has no other line. */
  readonly mainOrder: number;
}

/** The number that each market's lines refer to. */
const measures = { total, handicap: margin, homeTotal: ofHome, awayTotal: ofAway };

/**
 * Collects the markets that a game offers now. Leaves out those for ended periods, and those that the
 * sport doesn't have.
 */
export class OfferList {
  readonly offers: Offer[] = [];
  private readonly forecasts = new Map<Scope, Forecast | undefined>();

  constructor(
    private readonly play: Play,
    private readonly opinion: Score,
    private readonly book: MarketBook,
    private readonly lines: Lines,
  ) {}

  add(name: MarketName, scope: Scope, base?: number, mainOrder = 1) {
    const forecast = this.forecast(scope);
    if (!forecast) return;
    this.offers.push({ kind: this.book.market(name, scope, base), forecast, mainOrder });
  }

  addLines(name: keyof typeof measures, scope: Scope, count = 1) {
    const forecast = this.forecast(scope);
    if (!forecast) return;
    const lines = this.lines.around(`${name} ${scope}`, forecast, measures[name], count);
    for (const [index, line] of lines.entries()) {
      this.add(name, scope, name === "handicap" ? -line : line, index + 1);
    }
  }

  private forecast(scope: Scope): Forecast | undefined {
    if (!this.forecasts.has(scope)) {
      this.forecasts.set(scope, this.play.forecast(scope, this.opinion));
    }
    return this.forecasts.get(scope);
  }
}
