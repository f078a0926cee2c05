import { brandValues } from "@/core/brand/brandValues";
import type { InputFormatter } from "@/core/formats/amountInputFormatters";

/** No zeros in front, at most two decimals. */
const decimalAmount = /^(0|[1-9]\d*)(\.\d{0,2})?/;
const wholeAmount = /^(0|[1-9]\d*)/;

/** What a stake looks like: for some brands it has no decimals. */
export const stakeInputPattern = () =>
  brandValues.wholeAmountStakesOnly ? wholeAmount : decimalAmount;

/** Thousands set apart, before two decimals: nobody types that, but it's pasted. */
const groupedThousands = /^\d{1,3}(?:\.\d{3})+(?=\.\d{0,2}(?!\d))/;

/** ".5" as "0.5": without its point it would be ten times as much. "€ 1 234.50" as "1234.50". */
const tidy = (text: string) =>
  text
    .replace(/^[^\d.]+|[\s'’٬]/g, "")
    .replace(groupedThousands, (whole) => whole.replaceAll(".", ""))
    .replace(/^\./, "0.");

/** Keeps the part of the text that is an amount. */
const keepMatch =
  (pattern: () => RegExp): InputFormatter =>
  (_, after) => {
    const text = pattern().exec(tidy(after.text))?.[0] ?? "";
    return { text, caret: Math.min(after.caret, text.length) };
  };

export const stakeInputFormatter = keepMatch(stakeInputPattern);

/** Payments have decimals with every brand. */
export const paymentInputFormatter = keepMatch(() => decimalAmount);
