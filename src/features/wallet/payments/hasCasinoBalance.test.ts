/*
 * Checks that only a brand with a separate casino balance reports one, and that leftover money
 * keeps withdrawals open once the casino is off.
 */
import { Decimal } from "decimal.js";
import { expect, test } from "vitest";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { hasCasinoBalance } from "./hasCasinoBalance";

// In the third row 12.5 isn't zero, so withdrawing stays possible without the casino, while
// depositing doesn't.
test.each([
  ["nalvori_am", true, 0, { deposit: true, withdrawal: true }],
  ["nalvori_am", false, 0, { deposit: false, withdrawal: false }],
  ["nalvori_am", false, 12.5, { deposit: false, withdrawal: true }],
  ["rivolo", true, 12.5, { deposit: false, withdrawal: false }],
] as const)("%s, with the casino: %s, and %d in its balance: %j", (brand, enabled, left, has) => {
  setCurrentFlavor(brand);
  setSiteConfigJson({ casino: { enabled } });
  const balance = { casinoBalance: new Decimal(left) };
  expect(hasCasinoBalance("deposit", balance)).toBe(has.deposit);
  expect(hasCasinoBalance("withdrawal", balance)).toBe(has.withdrawal);
});
