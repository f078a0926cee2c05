import { Decimal } from "decimal.js";

/** An amount of money, or a number or text that holds one. */
export type Amount = Decimal | number | string;

const decimalText = /^[+-]?\d+(\.\d*)?(e[+-]?\d+)?$/i;

/** `undefined` for whatever isn't a finite number. */
export function readAmount(amount: Amount | null | undefined): Decimal | undefined {
  if (amount === null || amount === undefined) return undefined;
  if (Decimal.isDecimal(amount)) return amount.isFinite() ? amount : undefined;
  return decimalText.test(String(amount)) ? new Decimal(amount) : undefined;
}
