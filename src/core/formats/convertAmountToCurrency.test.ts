/*
 * Converts 10 euros for players with various currencies and compares the rounded result as text.
 * Currency list and player's currency are shared state, so each test sets both before it converts.
 */
import { expect, test } from "vitest";
import { setCurrencyConfigs } from "@/core/session/currencyConfigs";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { convertAmountToCurrency } from "./convertAmountToCurrency";

const currency = (isoLong: string, rate: number, rounding = 2) => ({
  id: 1,
  name: isoLong,
  isoLong,
  rate,
  rounding,
});

const euro = currency("EUR", 1);
/**
 * Rates above and below 1 take different branches for a second currency: 10 / 2 and 10 * 0.5 both
 * give 5. With rate 0 a currency counts as unknown.
 */
const known = [euro, currency("GBP", 2), currency("KRW", 0.5, 0), currency("XXX", 0)];

// Both rates apply in the KRW row: 10 / 0.5 is 20, and 20 / 2 is 10.
test.each([
  ["EUR", {}, "10"],
  ["EUR", { currency: "GBP" }, "5"],
  ["EUR", { currency: "KRW" }, "5"],
  ["GBP", {}, "5"],
  ["KRW", { currency: "GBP" }, "10"],
  ["XXX", {}, "10"],
  ["CHF", { currency: "CHF" }, "10"],
])("10 for a player in %s %j is %s", (own, options, amount) => {
  setCurrencyConfigs(known);
  setCurrentCurrency(own);
  expect(String(convertAmountToCurrency(10, options))).toBe(amount);
});

test("with one known currency nothing is converted, unless it must be", () => {
  setCurrencyConfigs([currency("GBP", 3)]);
  setCurrentCurrency("GBP");
  expect(String(convertAmountToCurrency(10))).toBe("10");
  expect(String(convertAmountToCurrency(10, { force: true }))).toBe("3.33");
});
