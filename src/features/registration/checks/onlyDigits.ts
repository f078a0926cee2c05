import type { InputFormatter } from "@/core/formats/amountInputFormatters";

/** For numbers that people write, and paste, with dots and blanks, too. */
export const onlyDigits =
  (max: number): InputFormatter =>
  (_, { text }) => {
    const digits = text.replace(/\D/g, "").slice(0, max);
    return { text: digits, caret: digits.length };
  };
