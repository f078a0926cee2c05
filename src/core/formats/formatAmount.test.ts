/*
 * Checks how amounts are written, from plain decimals to texts with a currency symbol, and how
 * brand, currency and language change them. These three are shared state that the formatters read
 * at each call, so a test sets what it needs before it formats. `plain` makes no-break spaces
 * visible in the expected texts.
 */
import { Decimal } from "decimal.js";
import { beforeEach, expect, test } from "vitest";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setCurrentLanguageKey } from "@/core/localization/currentLanguageKey";
import { setCurrencyConfigs } from "@/core/session/currencyConfigs";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { appendCurrencySymbol } from "./appendCurrencySymbol";
import { compactAmount } from "./compactAmount";
import { currencySymbol } from "./currencySymbol";
import { formatAmount } from "./formatAmount";
import { formatAmountIfEnabled } from "./formatAmountIfEnabled";
import { formatAmountWithCurrency } from "./formatAmountWithCurrency";
import { formatExactly } from "./formatExactly";
import { formatTypedAmount } from "./formatTypedAmount";

const grouped = "torbelan_de";
const symbolFirst = "rivolo_ca";

// Writes no-break spaces as "_".
const plain = (text: string) => text.replaceAll("\u00a0", "_");

// Language and currency list aren't set back here. A test that depends on them has to set them
// itself, whatever ran before.
beforeEach(() => {
  setCurrentFlavor("rivolo");
  setCurrentCurrency("EUR");
});

// The expected text comes first because the rest of the row is passed on as the arguments. Surplus
// decimals are cut by default, so 2.999 gives 2.99; with `truncate: false`, -2.5 is rounded away
// from zero to -3. The amount with 20 digits is a string because a number couldn't hold them.
test.each<[text: string, ...call: Parameters<typeof formatAmount>]>([
  ["1.00", 1],
  ["2.99", 2.999],
  ["3.00", "2.999", { truncate: false }],
  ["-3", -2.5, { truncate: false, decimals: 0 }],
  ["0.00", -0.004],
  ["0.30", new Decimal("0.1").plus("0.2")],
  ["12345678901234567890.12", "12345678901234567890.129"],
  ["1_284.50", 1284.5, { isGrouped: true }],
  ["-100_000", -100_000, { isGrouped: true, decimals: 0 }],
  ["", undefined],
  ["", Number.NaN],
  ["", "abc"],
])("the amount %j is made of %s %j", (text, ...call) => {
  expect(plain(formatAmount(...call))).toBe(text);
});

test("each currency is written with the decimals that count there, and two at least", () => {
  const currency = (isoLong: string, rounding: number) => ({
    ...{ id: rounding, name: isoLong, rate: 1 },
    ...{ isoLong, rounding },
  });
  // The list says 0 decimals for KRW, but two are the minimum, hence "1000.00".
  setCurrencyConfigs([currency("EUR", 2), currency("BTC", 8), currency("KRW", 0)]);
  const write = (amount: number, code?: string) => formatAmount(amount, { currency: code });
  expect([write(0.005), write(0.005, "BTC"), write(1, "BTC"), write(1000, "KRW")]).toEqual([
    "0.00",
    "0.005",
    "1.00",
    "1000.00",
  ]);
  setCurrentCurrency("BTC");
  // Cut to 8 decimals, 0.10000000001 is 0.1, which is then filled up to two decimals. The code
  // passed for the last amount wins over the player's BTC.
  const texts = [write(0.123456789), write(0.10000000001), write(12.345, "EUR")];
  expect(texts).toEqual(["0.12345678", "0.10", "12.34"]);
});

test.each([
  [1234.5, "1_234,50"],
  [123, "123,00"],
  [-1_234_567.891, "-1_234_567,89"],
])("some brands write %d as %s", (amount, text) => {
  setCurrentFlavor(grouped);
  expect(plain(formatAmount(amount))).toBe(text);
  // The symbol is added to numbers only, so "1 234,50" must be recognized as one: its spaces are
  // dropped and its comma is read as a point.
  expect(plain(appendCurrencySymbol(formatAmount(amount)))).toBe(`${text}_€`);
});

test("a brand has one decimal mark, however much of an amount is written", () => {
  setCurrentFlavor(grouped);
  const texts = [formatExactly(1234.5), formatExactly("0.125", 0), formatTypedAmount("1234.5")];
  // 1,240,000 is 1.24 million, rounded to one decimal before the brand's mark is put in.
  expect([...texts, compactAmount(2500), compactAmount(1_240_000)].map(plain)).toEqual([
    ...["1_234,5", "0,125", "1_234,50", "2,5k", "1,2m"],
  ]);
});

test("amounts with all their decimals", () => {
  expect([1234.567, 10, undefined].map(formatAmountIfEnabled)).toEqual(["1234.567", "10", "---"]);
  setCurrentFlavor(grouped);
  // Such brands get the currency's decimals instead of all of them, and here they are rounded, not
  // cut: 1234.567 ends in 57.
  expect(plain(formatAmountIfEnabled(1234.567))).toBe("1_234,57");
});

test.each([
  ["12.50", {}, "12.50_€"],
  ["abc", {}, "abc"],
  ["1.23 M", { numericOnly: false }, "1.23 M_€"],
  [undefined, {}, "---"],
])("the amount text %j %j becomes %s", (amount, options, text) => {
  expect(plain(appendCurrencySymbol(amount, options))).toBe(text);
});

test("the sign of the currency stands where the brand wants it", () => {
  // `map` also passes the index, which is ignored as long as the function has one parameter.
  expect([10, 12.345, undefined].map(formatAmountWithCurrency).map(plain)).toEqual([
    "10.0_€",
    "12.345_€",
    "---",
  ]);
  setCurrentFlavor(symbolFirst);
  expect(plain(formatAmountWithCurrency(10))).toBe("€_10.0");
});

test("amounts keep their direction where people read from right to left", () => {
  setCurrentLanguageKey("ar_AE");
  // The marks are a left-to-right isolate and its end; they enclose amount and symbol together.
  expect(plain(appendCurrencySymbol("12.50"))).toBe("\u206612.50_€\u2069");
});

test("a currency without a sign shows its own code, never that of another", () => {
  expect([currencySymbol(), currencySymbol("V01"), currencySymbol("CHF")]).toEqual([
    "€",
    "USDT",
    "CHF",
  ]);
});
