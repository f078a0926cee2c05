import { Decimal } from "decimal.js";
import { currencyConfigs } from "@/core/session/currencyConfigs";
import { currentCurrency } from "@/core/session/currentCurrency";
import { type Amount, readAmount } from "./readAmount";

interface Options {
  /** Converts even if the backend lists only one currency. */
  readonly force?: boolean;
  /** A second currency, whose rate is applied after that of the player's currency. */
  readonly currency?: string;
}

/** Converts euros into the player's currency, rounded to its decimals. */
export function convertAmountToCurrency(
  amount: Amount,
  { force = false, currency }: Options = {},
): Decimal {
  const known = currencyConfigs();
  const value = readAmount(amount) ?? new Decimal(Number.NaN);
  if (known.length < 2 && !force) return value;

  const find = (code?: string) => known.find(({ isoLong, rate }) => isoLong === code && rate > 0);
  const own = find(currentCurrency());
  const other = find(currency);
  let converted = value;
  if (own && own.isoLong !== "EUR") converted = converted.div(own.rate);
  if (other) converted = other.rate > 1 ? converted.div(other.rate) : converted.times(other.rate);
  return own ? converted.toDecimalPlaces(Math.max(own.rounding, 0)) : converted;
}
