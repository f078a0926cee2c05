import { Decimal } from "decimal.js";

/** A sum of money, or the number or text that stands for one. */
export type Amount = Decimal | number | string;

const decimalText = /^[+-]?\d+(\.\d*)?(e[+-]?\d+)?$/i;

/** The exact value; nothing for whatever isn't a finite number. */
export function readAmount(amount: Amount | null | undefined): Decimal | undefined {
  if (amount === null || amount === undefined) return undefined;
  if (Decimal.isDecimal(amount)) return amount.isFinite() ? amount : undefined;
  return decimalText.test(String(amount)) ? new Decimal(amount) : undefined;
}
