/*
 * For each brand in `flavors`, `hasTransfers` must imply `hasCasinoBalance`; the getters answer
 * for the current flavor, so each filter sets it before it reads.
 */
import { expect, test } from "vitest";
import { setCurrentFlavor } from "./currentFlavor";
import { flavors } from "./flavors";
import { walletValues } from "./walletValues";

test("money moves between balances only with brands that show both", () => {
  const withTransfers = flavors.filter(({ name }) => {
    setCurrentFlavor(name);
    return walletValues.hasTransfers;
  });
  const withBoth = withTransfers.filter(({ name }) => {
    setCurrentFlavor(name);
    return walletValues.hasCasinoBalance;
  });
  expect(withBoth).toEqual(withTransfers);
});
