import { Decimal } from "decimal.js";
import { formatAmount } from "@/core/formats/formatAmount";
import { nonBreakingSpace } from "@/core/formats/groupThousands";
import { translate } from "@/core/localization/translate";

/** The suffix of a compact amount, by how many times it was divided by 1000. */
const suffixes = ["", "K", "M", "B", "T"] as const;

const suffixKeys: Readonly<Record<string, string>> = {
  K: "APP_BAR.BALANCE_ABBRIVIATION_THOUSAND",
  M: "APP_BAR.BALANCE_ABBRIVIATION_MILLION",
  B: "APP_BAR.BALANCE_ABBRIVIATION_BILLION",
  T: "APP_BAR.BALANCE_ABBRIVIATION_TRILLION",
};

/** Formats 1234567.89 as 1.23M. Rounds down: a balance never looks larger than it is. */
export function formatCompactAmount(amount: Decimal): string {
  const group = Math.min(Math.max(Math.floor(amount.e / 3), 0), suffixes.length - 1);
  const scaled = amount.div(new Decimal(1000).pow(group)).toDecimalPlaces(2, Decimal.ROUND_DOWN);
  return formatAmount(scaled, { decimals: scaled.isInteger() ? 0 : 2 }) + suffixes[group];
}

/** Translates the letter at the end of a compact amount. */
export const localizeAmountSuffix = (amount: string): string =>
  amount.replace(/[KMBT]$/, (suffix) => nonBreakingSpace + translate(suffixKeys[suffix] ?? suffix));

/**
 * Whether an amount has more than eight characters, decimals included. Amounts below 1000 can't be
 * shortened.
 */
export const isLongAmount = (amount: Decimal): boolean =>
  amount.abs().gte(1000) && (amount.isInteger() ? amount.toFixed(1) : amount.toFixed()).length > 8;
