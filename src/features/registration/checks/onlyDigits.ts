import type { InputFormatter } from "@/core/formats/amountInputFormatters";

/** For numbers that people write, and paste, with dots and blanks, too. */
export const onlyDigits =
  (most: number): InputFormatter =>
  (_, { text }) => {
    const digits = text.replace(/\D/g, "").slice(0, most);
    return { text: digits, caret: digits.length };
  };
