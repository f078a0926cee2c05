/*
 * Pins down the text that a decimal price gets in each odds format. The other formats start from
 * the price minus 1, the win per unit staked. `formatTotal` keeps more digits than `format`, so
 * that tiny wins stay visible. The formatters get their settings as arguments, whereas the last
 * test sets the shared partner config.
 */
import { Decimal } from "decimal.js";
import { expect, test } from "vitest";
import { defaultPartnerConfig, setPartnerConfig } from "@/core/backend/PartnerConfig";
import { OddsFormatter, oddsFormats } from "./OddsFormatter";
import { roundOddsForDisplay } from "./roundOddsForDisplay";

/**
 * A price between two steps takes the lower one: 2.2 becomes "1/1". Prices below the first step,
 * such as 1.2, take the first.
 */
const ladder = new Map([
  [1.5, "1/2"],
  [2, "1/1"],
  [2.5, "6/4"],
]);

// Decimal prices are cut, so 1.875 gives "1.87", but a calculated price that lands a hair under
// 1.84 must not drop to "1.83". American odds are rounded: 100 / 0.32 = 312.5 gives "-313".
test.each<[format: keyof typeof oddsFormats, prices: Record<number, string>, decimals?: number]>([
  ["decimal", { 1.5: "1.50", 12: "12.00", 1.875: "1.87", 1001: "1001.00", 0: "", [-1]: "" }],
  ["decimal", { [(2.05 - 1) * 0.8 + 1]: "1.84" }],
  ["decimal", { 1.875: "1.875", 1.8756: "1.875", 2: "2.00" }, 3],
  ["decimal", { 4.95: "4", 2: "2.00" }, 0],
  ["fractional", { 2.2: "1/1", 2.5: "6/4", 90: "6/4", 1.2: "1/2" }],
  ["american", { 2.5: "+150", 2: "+100", 1.5: "-200", 1.91: "-110", 1.32: "-313", 1: "1.00" }],
  ["hongKong", { 1.857: "0.86", 3: "2.00" }],
  ["malay", { 3: "-0.50", 1.5: "0.50", 2: "1.00", 1: "1.00" }],
  ["indonesian", { 1.5: "-2.000", 3: "2.000", 2: "1.000" }],
])("%s odds: %j", (format, prices, priceDecimals = 2) => {
  const odds = new OddsFormatter({ oddsFormat: oddsFormats[format], ladder, priceDecimals });
  for (const [price, text] of Object.entries(prices)) {
    expect([price, odds.format(Number(price))]).toEqual([price, text]);
  }
});

test("without a list of fractions, fractional odds are shown as decimals", () => {
  // A single step doesn't count as a list, or 2.2 would become "1/2".
  const short = new Map([[1.5, "1/2"]]);
  const settings = { oddsFormat: oddsFormats.fractional, ladder: short, priceDecimals: 2 };
  const odds = new OddsFormatter(settings);
  expect([odds.format(2.2), odds.formatTotal(2.2)]).toEqual(["2.20", "2.20"]);
});

const totals = [1, 1.001, 1.01, 2, 2.5, 4, 39.3, 1001, 10_000, 1_000_000];

// Malay odds turn negative above 2: a total of 4 wins 3, and -1 / 3 gives "-0.3333". In fractional
// odds 2.5 is on the ladder, while 4 isn't and becomes "3/1".
test.each<[format: keyof typeof oddsFormats, texts: string]>([
  ["decimal", "1.00 1.001 1.01 2.00 2.50 4.00 39.30 1001.00 10000.00 1000000.00"],
  ["fractional", "1.00 0.001/1 0.01/1 1/1 6/4 3/1 38.3/1 1000/1 9999/1 999999/1"],
  ["american", "1.00 -100000 -10000 +100 +150 +300 +3830 +100000 +999900 +99999900"],
  ["hongKong", "1.00 0.001 0.01 1.00 1.50 3.00 38.30 1000.00 9999.00 999999.00"],
  ["malay", "1.00 0.001 0.01 1.00 -0.6667 -0.3333 -0.02611 -0.0010 -0.00010001 -0.000001000001"],
  ["indonesian", "1.00 -1000.000 -100.000 1.000 1.500 3.000 38.300 1000.000 9999.000 999999.000"],
])("totals in %s odds tell the win", (format, texts) => {
  const odds = new OddsFormatter({ oddsFormat: oddsFormats[format], ladder, priceDecimals: 3 });
  expect(totals.map((total) => odds.formatTotal(total)).join(" ")).toBe(texts);
});

test("totals that the backend hasn't rounded have as many decimals as the partner's others", () => {
  const odds = new OddsFormatter({ oddsFormat: oddsFormats.decimal, ladder, priceDecimals: 2 });
  // 86 / 7 is 12.2857…, cut rather than rounded to "12.29".
  expect(odds.formatTotal(86 / 7)).toBe("12.28");
});

// Method 0 cuts 1.239 to 1.23 and method 1 raises 1.231 to 1.24; with 0 decimals, 1.5 stays as it
// is.
test.each([
  [0, 2, 1.239, 1.23],
  [1, 2, 1.231, 1.24],
  [1, 3, 1.234, 1.234],
  [1, 0, 1.5, 1.5],
])(
  "round method %i with %i decimals shows total odds of %d as %d",
  (method, precision, odds, shown) => {
    setPartnerConfig({ ...defaultPartnerConfig, priceRoundMethod: method });
    expect(roundOddsForDisplay(precision, new Decimal(odds)).toNumber()).toBe(shown);
  },
);
