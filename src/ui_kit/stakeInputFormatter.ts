import { brandValues } from "@/core/brand/brandValues";
import type { InputFormatter } from "@/core/formats/amountInputFormatters";

/** What a stake looks like: no zeros in front, at most two decimals, for some brands none. */
export const stakeInputPattern = () =>
  brandValues.wholeAmountStakesOnly ? /^(0|[1-9]\d*)/ : /^(0|[1-9]\d*)(\.\d{0,2})?/;

/** Keeps the part of the text that is a stake. */
export const stakeInputFormatter: InputFormatter = (_, after) => {
  const text = stakeInputPattern().exec(after.text)?.[0] ?? "";
  return { text, caret: Math.min(after.caret, text.length) };
};
