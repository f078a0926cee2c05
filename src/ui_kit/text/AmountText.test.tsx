/*
 * Compares the written text of amounts: digits, sign, decimal mark and currency.
 */
import { render } from "@testing-library/react";
import type { ComponentProps } from "react";
import { expect, test } from "vitest";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setCurrencyConfigs } from "@/core/session/currencyConfigs";
import { AmountText } from "./AmountText";

// 90071992547409931.25 is larger than 2^53, up to which a number holds every integer exactly. It
// is passed as a string and must come out digit for digit.
test.each<[string, ComponentProps<typeof AmountText>]>([
  ["0.00", { value: 0 }],
  ["1 234 567", { value: 1234567, decimals: 0 }],
  ["-0.50 €", { value: "-0.5", currency: "EUR" }],
  ["12", { value: 12.34, integerOnly: true }],
  ["90071992547409931.25", { value: "90071992547409931.25" }],
  ["---", { value: Number.NaN }],
])("writes %j", (written, props) => {
  // Spaces of both kinds are dropped before comparing, so these cases don't check how thousands
  // are separated.
  const view = render(<AmountText {...props} />);
  expect(view.container.textContent?.replaceAll("\u00a0", " ").replaceAll(" ", "")).toBe(
    written.replaceAll(" ", ""),
  );
});

test("a coin keeps its small parts", () => {
  // The coin's rounding of 8 leaves room for all three decimals of 0.005; with only two, the 5
  // would be lost.
  setCurrencyConfigs([{ id: 1, name: "Bitcoin", isoLong: "BTC", rounding: 8, rate: 1 }]);
  const view = render(<AmountText value={0.005} currency="BTC" />);
  expect(view.container.textContent).toBe("0.005\u00a0BTC");
});

test("before the cents stands the brand's own mark", () => {
  // The mark comes from the brand's values and not from a prop; the tests above expect a point.
  setCurrentFlavor("rustevolan_ua");
  const view = render(<AmountText value={0.5} />);
  expect(view.container.textContent).toBe("0,50");
});
