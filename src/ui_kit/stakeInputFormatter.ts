import { brandValues } from "@/core/brand/brandValues";
import type { InputFormatter } from "@/core/formats/amountInputFormatters";

/** No zeros in front, at most two decimals. */
const decimalAmount = /^(0|[1-9]\d*)(\.\d{0,2})?/;
const wholeAmount = /^(0|[1-9]\d*)/;

/** What a stake looks like: for some brands it has no decimals. */
export const stakeInputPattern = () =>
  brandValues.wholeAmountStakesOnly ? wholeAmount : decimalAmount;

/** Keeps the part of the text that is an amount. */
const keepMatch =
  (pattern: () => RegExp): InputFormatter =>
  (_, after) => {
    const text = pattern().exec(after.text)?.[0] ?? "";
    return { text, caret: Math.min(after.caret, text.length) };
  };

export const stakeInputFormatter = keepMatch(stakeInputPattern);

/** Payments have decimals with every brand. */
export const paymentInputFormatter = keepMatch(() => decimalAmount);
