/*
 * Checks how balances are shortened for display and which amounts the app bar picks from a
 * profile, depending on the settings for money on hold and the casino.
 */
import { Decimal } from "decimal.js";
import { expect, test } from "vitest";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { moneyOnHold } from "@/core/session/moneyOnHold";
import { readUserProfile } from "@/features/auth/UserProfile";
import { shownAmounts } from "./balanceAmounts";
import { formatCompactAmount, isLongAmount, localizeAmountSuffix } from "./formatCompactAmount";

const million = "\u00a0APP_BAR.BALANCE_ABBRIVIATION_MILLION";
const thousand = "\u00a0APP_BAR.BALANCE_ABBRIVIATION_THOUSAND";
const trillion = "\u00a0APP_BAR.BALANCE_ABBRIVIATION_TRILLION";

// Digits are cut, not rounded: 999999.999 gives 999.99 thousand and never 1000. Trillion is the
// largest unit, so 2.5e15 becomes 2500 of them.
test.each([
  ["0", false, "0"],
  ["0.00012345", false, "0"],
  ["99999.99", false, `99.99${thousand}`],
  ["123456.78", true, `123.45${thousand}`],
  ["999999.999", true, `999.99${thousand}`],
  ["1000000", true, `1${million}`],
  ["1500000", true, `1.50${million}`],
  ["-1234567", true, `-1.23${million}`],
  ["2.5e15", true, `2500${trillion}`],
])("%s is long: %s, and short: %s", (amount, isLong, short) => {
  const value = new Decimal(amount);
  expect(isLongAmount(value)).toBe(isLong);
  expect(localizeAmountSuffix(formatCompactAmount(value))).toBe(short);
});

// Held apart, the 30 leaves the balance: 100 - 30 = 70, beside 20 + 5 = 25 of bonus money.
// Otherwise the balance stays 100 and the 30 counts in the second amount: 25 + 30 = 55.
test.each([
  [true, "70", "25"],
  [false, "100", "55"],
])("money on hold apart: %s", (isApart, main, second) => {
  setSiteConfigJson({ balances: { frozen: { enabled: !isApart } } });
  moneyOnHold.setApart(isApart);
  const { balance } = readUserProfile({
    balance: 100,
    frozen_balance: 30,
    bonus_balance: 20,
    bonus_win_balance: 5,
  });
  const amounts = shownAmounts(balance, "sport");
  expect([`${amounts.main}`, `${amounts.second}`]).toEqual([main, second]);
});

// With the casino off, the same page falls back to the available balance of 100.
test.each([
  [true, "40"],
  [false, "100"],
])("pages of the casino show money that can be played with; casino on: %s", (enabled, main) => {
  setCurrentFlavor("nalvori_am");
  setSiteConfigJson({ casino: { enabled } });
  const { balance } = readUserProfile({ balance: 100, casino_balance: 40 });
  expect(`${shownAmounts(balance, "casino").main}`).toBe(main);
});
