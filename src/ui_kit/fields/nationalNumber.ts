import type { InputFormatter } from "@/core/formats/amountInputFormatters";

/**
 * Removes the country's code from a phone number. Phones fill it in automatically, and people type it in
 * many ways: "+49", "(+49)", "0049".
 */
export const nationalNumber =
  (dialCode: string, maxDigits: number): InputFormatter =>
  (_, { text }) => {
    const code = dialCode.replace(/\D/g, "");
    const signs = text.replace(/[^+\d]/g, "");
    const isHalf = signs.startsWith("+") && signs.length <= code.length;
    // While the code is being typed, wait until it's complete.
    if (isHalf && `+${code}`.startsWith(signs)) return { text, caret: text.length };
    const dialled = /^\D*\+/.test(text) ? code : `00${code}`;
    const digits = text.replace(/\D/g, "");
    const rest = digits.startsWith(dialled) ? digits.slice(dialled.length) : digits;
    const national = rest.slice(0, maxDigits);
    return { text: national, caret: national.length };
  };
