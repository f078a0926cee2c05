import { Decimal } from "decimal.js";
import { partnerConfig } from "@/core/backend/PartnerConfig";
import { roundOddsForDisplay } from "./roundOddsForDisplay";

/** The odds formats, with the number that is stored for each. */
export const oddsFormats = {
  decimal: 0,
  fractional: 1,
  american: 2,
  hongKong: 3,
  malay: 4,
  indonesian: 5,
} as const;

interface Settings {
  /** One of `oddsFormats`; any other number counts as decimal. */
  readonly oddsFormat: number;
  /** Decimal price → fraction: the backend lists the fractions that exist. */
  readonly ladder: ReadonlyMap<number, string>;
  readonly priceDecimals: number;
}

/** Rounds off floating-point errors: 2.05 - 1 is 1.0499999999999998. */
const withoutDust = (value: number) => Number(value.toFixed(10));

/** Cache limit: more prices than any screen shows, and still little memory. */
const maxKnown = 5000;

/**
 * Writes decimal prices in the player's odds format. Immutable: other settings make a new formatter, so
 * components that use it re-render.
 */
export class OddsFormatter {
  private readonly known = new Map<number, string>();
  /** From the highest price to the lowest. */
  private readonly ladder: readonly (readonly [price: number, fraction: string])[];

  constructor(readonly settings: Settings) {
    this.ladder = [...settings.ladder].sort(([one], [other]) => other - one);
  }

  /** Empty if there is no price. */
  format(price: number): string {
    const known = this.known.get(price);
    if (known !== undefined) return known;
    if (this.known.size >= maxKnown) this.known.clear();
    const text = this.write(price);
    this.known.set(price, text);
    return text;
  }

  /**
   * Writes totals, and prices that the bookmaker makes for one bet, as exactly as the win is counted: the
   * ladder only has single prices.
   */
  formatTotal(price: number): string {
    // The backend's own totals may have any number of decimals.
    const decimals = Math.max(this.settings.priceDecimals, partnerConfig().multiplePriceDecimals);
    const total = roundOddsForDisplay(decimals, new Decimal(withoutDust(price)));
    const win = total.minus(1);
    if (!win.gt(0)) return this.format(total.toNumber());
    const exactly = (value: Decimal, decimals: number) =>
      value.toFixed(Math.max(decimals, value.decimalPlaces()));
    // With so many digits, the win can be counted back to the cent.
    const inverse = (unit: number, decimals: number) => {
      const value = new Decimal(-unit).div(win);
      const exact = value.toDecimalPlaces(Math.max(decimals, win.e + 3 - value.e));
      return exactly(exact, Math.max(decimals, 1 - value.e));
    };
    switch (this.settings.oddsFormat) {
      case oddsFormats.fractional:
        if (this.ladder.length < 2) return exactly(total, 2);
        return this.settings.ladder.get(total.toNumber()) ?? `${win.toFixed()}/1`;
      case oddsFormats.american:
        return win.lt(1) ? inverse(100, 0) : `+${win.times(100).toFixed()}`;
      case oddsFormats.hongKong:
        return exactly(win, 2);
      case oddsFormats.malay:
        return win.gt(1) ? inverse(1, 2) : exactly(win, 2);
      case oddsFormats.indonesian:
        return win.lt(1) ? inverse(1, 3) : exactly(win, 3);
      default:
        return exactly(total, 2);
    }
  }

  private write(given: number): string {
    const { oddsFormat, priceDecimals } = this.settings;
    const price = withoutDust(given);
    if (!(price > 0)) return "";
    // At such a price nothing can be won, which the other formats can't express.
    if (price <= 1) return this.formatDecimal(price);
    const win = withoutDust(price - 1);
    switch (oddsFormat) {
      case oddsFormats.fractional:
        return this.formatFraction(price);
      case oddsFormats.american:
        return price >= 2 ? `+${(win * 100).toFixed(0)}` : (-100 / win).toFixed(0);
      case oddsFormats.hongKong: {
        const unit = 10 ** priceDecimals;
        return (Math.round(win * unit) / unit).toFixed(2);
      }
      case oddsFormats.malay:
        return (price > 2 ? -1 / win : win).toFixed(priceDecimals);
      case oddsFormats.indonesian:
        return (price < 2 ? -1 / win : win).toFixed(3);
      default:
        return this.formatDecimal(price);
    }
  }

  /** Decimals beyond the partner's are cut, not rounded: no price may look better than it is. */
  private formatDecimal(price: number): string {
    const text = String(price);
    const point = text.indexOf(".");
    const decimals = point < 0 ? 0 : text.length - point - 1;
    if (decimals < 2) return price.toFixed(2);
    const { priceDecimals } = this.settings;
    return text.slice(0, priceDecimals > 0 ? point + 1 + priceDecimals : point);
  }

  /** The nearest fraction that promises no more than the price; the lowest for prices below all. */
  private formatFraction(price: number): string {
    if (this.ladder.length < 2) return this.formatDecimal(price);
    const step = this.ladder.find(([stepPrice]) => stepPrice <= price) ?? this.ladder.at(-1);
    return step?.[1] ?? "";
  }
}
