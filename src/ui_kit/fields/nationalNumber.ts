import type { InputFormatter } from "@/core/formats/amountInputFormatters";

/** Keeps the digits of a phone number that follow its country's code, which phones like to fill in, too. */
export const nationalNumber =
  (dialCode: string, mostDigits: number): InputFormatter =>
  (_, { text }) => {
    const digits = text.trim().replace(dialCode, "").replace(/\D/g, "").slice(0, mostDigits);
    return { text: digits, caret: digits.length };
  };
