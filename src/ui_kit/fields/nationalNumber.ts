import type { InputFormatter } from "@/core/formats/amountInputFormatters";

/**
 * Keeps the digits of a phone number that follow its country's code. Phones like to fill that in, too,
 * and people put it as they dial it: "+49", "(+49)", "0049".
 */
export const nationalNumber =
  (dialCode: string, maxDigits: number): InputFormatter =>
  (_, { text }) => {
    const code = dialCode.replace(/\D/g, "");
    const signs = text.replace(/[^+\d]/g, "");
    const isHalf = signs.startsWith("+") && signs.length <= code.length;
    // Typed sign by sign, it's known once it's whole.
    if (isHalf && `+${code}`.startsWith(signs)) return { text, caret: text.length };
    const dialled = /^\D*\+/.test(text) ? code : `00${code}`;
    const digits = text.replace(/\D/g, "");
    const rest = digits.startsWith(dialled) ? digits.slice(dialled.length) : digits;
    const national = rest.slice(0, maxDigits);
    return { text: national, caret: national.length };
  };
