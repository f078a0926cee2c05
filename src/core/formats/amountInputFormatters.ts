/** A field's text and caret position. */
export interface EditedText {
  readonly text: string;
  readonly caret: number;
}

/** Gets a field's text before and after an edit, and returns what the field shall hold. */
export type InputFormatter = (before: EditedText, after: EditedText) => EditedText;

const maxDigits = 13;

/** Allows whole amounts above zero, without leading zeros. */
export const wholeAmountInputFormatter: InputFormatter = (before, after) => {
  if (after.text === "") return after;
  if (/[.,]/.test(after.text) || isZerosBefore(before.text, after.text)) return before;
  const digits = after.text.replace(/^0+/, "");
  if (digits === "") return { text: "", caret: 0 };
  const amount = Number(digits);
  if (!(amount > 0)) return before;
  // "5e-1" can be pasted, but isn't a whole amount: it's rounded up.
  const text = Number.isInteger(amount) ? digits : String(Math.ceil(amount));
  if (text === before.text && after.text.length >= text.length) return before;
  const removed = after.text.length - digits.length;
  return { text, caret: Math.min(Math.max(after.caret - removed, 0), text.length) };
};

const isZerosBefore = (before: string, after: string) =>
  before !== "" &&
  after.length > before.length &&
  after.endsWith(before) &&
  /^0+$/.test(after.slice(0, after.length - before.length));

/** Turns a decimal comma into a point, also the comma of Arabic keyboards. */
export const decimalCommaToPointFormatter: InputFormatter = (_, { text, caret }) => ({
  text: text.replace(/[,،]/g, "."),
  caret,
});

/** Cuts surplus decimals. */
export const decimalsInputFormatter =
  (decimals: number): InputFormatter =>
  (_, after) => {
    const point = after.text.indexOf(".");
    const end = point + decimals + 1;
    if (point < 0 || after.text.length <= end) return after;
    return { text: after.text.slice(0, end), caret: end };
  };

export const maxDigitsInputFormatter: InputFormatter = (before, after) =>
  after.text.replace(/\D/g, "").length > maxDigits ? before : after;
