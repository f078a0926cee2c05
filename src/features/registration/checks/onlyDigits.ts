import type { InputFormatter } from "@/core/formats/amountInputFormatters";

/** Removes dots and spaces from typed and pasted numbers. */
export const onlyDigits =
  (max: number): InputFormatter =>
  (_, { text }) => {
    const digits = text.replace(/\D/g, "").slice(0, max);
    return { text: digits, caret: digits.length };
  };
