import type { InputFormatter } from "@/core/formats/amountInputFormatters";
import { currencyDecimals } from "@/core/formats/currencyDecimals";
import { stakeDecimals } from "@/core/formats/stakeDecimals";

/** Matches an amount without leading zeros; by default with a stake's decimals. */
export const stakeInputPattern = (decimals = stakeDecimals()) =>
  new RegExp(`^(0|[1-9]\\d*)${decimals > 0 ? `(\\.\\d{0,${decimals}})?` : ""}`);

/**
 * An amount with points between the thousands, followed by two decimals. Such amounts are pasted, not
 * typed.
 */
const groupedThousands = /^\d{1,3}(?:\.\d{3})+(?=\.\d{0,2}(?!\d))/;

/**
 * Changes ".5" to "0.5", since without its point it would be ten times as much, and "€ 1 234.50" to
 * "1234.50".
 */
function tidy(text: string, decimals: number): string {
  const bare = text.replace(/^[^\d.]+|[\s'’٬]/g, "");
  // With more decimals, as in 0.125, a second point is a typo: to remove it would multiply the amount by
  // a thousand.
  const isGrouped = decimals <= 2;
  const plain = isGrouped
    ? bare.replace(groupedThousands, (whole) => whole.replaceAll(".", ""))
    : bare;
  return plain.replace(/^\./, "0.");
}

/** Keeps the part of the text that is an amount. */
const keepAmount =
  (readDecimals: () => number): InputFormatter =>
  (_, after) => {
    const decimals = readDecimals();
    const text = stakeInputPattern(decimals).exec(tidy(after.text, decimals))?.[0] ?? "";
    return { text, caret: Math.min(after.caret, text.length) };
  };

export const stakeInputFormatter = keepAmount(stakeDecimals);

/** For money other than stakes: always with the currency's decimals, whatever the brand. */
export const moneyInputFormatter = (currency?: string): InputFormatter =>
  keepAmount(() => currencyDecimals(currency));

/** For numbers that aren't money, such as points and prices. */
export const numberInputFormatter = keepAmount(() => 2);

/** The maximum length of an amount's text: twelve digits, the point and the decimals. */
export const longestAmount = (currency?: string): number => 13 + currencyDecimals(currency);
