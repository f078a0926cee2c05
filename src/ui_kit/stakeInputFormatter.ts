import type { InputFormatter } from "@/core/formats/amountInputFormatters";

const patterns = {
  whole: /^(0|[1-9]\d*)/,
  decimal: /^(0|[1-9]\d*)(\.\d{0,2})?/,
};

/** Keeps the part of the text that is a stake: no zeros in front, at most two decimals. */
export const stakeInputFormatter =
  (kind: keyof typeof patterns): InputFormatter =>
  (_, after) => {
    const text = patterns[kind].exec(after.text)?.[0] ?? "";
    return { text, caret: Math.min(after.caret, text.length) };
  };
