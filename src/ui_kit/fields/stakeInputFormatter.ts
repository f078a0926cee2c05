import type { InputFormatter } from "@/core/formats/amountInputFormatters";
import { currencyDecimals } from "@/core/formats/currencyDecimals";
import { stakeDecimals } from "@/core/formats/stakeDecimals";

/** What an amount looks like, a stake unless told otherwise: without zeros in front. */
export const stakeInputPattern = (decimals = stakeDecimals()) =>
  new RegExp(`^(0|[1-9]\\d*)${decimals > 0 ? `(\\.\\d{0,${decimals}})?` : ""}`);

/** Thousands set apart, before two decimals: nobody types that, but it's pasted. */
const groupedThousands = /^\d{1,3}(?:\.\d{3})+(?=\.\d{0,2}(?!\d))/;

/** ".5" as "0.5": without its point it would be ten times as much. "€ 1 234.50" as "1234.50". */
function tidy(text: string, decimals: number): string {
  const bare = text.replace(/^[^\d.]+|[\s'’٬]/g, "");
  // Where a coin has 0.125, a second point is a slip, and mustn't make a thousand times as much of it.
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

/** Other money has the decimals of its currency with every brand. */
export const moneyInputFormatter = (currency?: string): InputFormatter =>
  keepAmount(() => currencyDecimals(currency));

/** What is no money, such as points and prices. */
export const numberInputFormatter = keepAmount(() => 2);

/** How many signs an amount has at most: twelve digits, the point and the decimals. */
export const longestAmount = (currency?: string): number => 13 + currencyDecimals(currency);
