/*
 * Checks which text the amount input reports for each kind of amount, for typed and pasted
 * notations and for a currency with more decimals. Most tests pass a fixed `value` and a mock, so
 * they see the one text reported for a single edit. The last one rerenders with new values to
 * check how typed text gives way to the parent's.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { holdBitcoin } from "~tests/holdBitcoin";
import { DudInputFieldWidget, type StakeInputKind } from "./DudInputFieldWidget";

test.each<[StakeInputKind, string]>([
  ["dudAmountInput", "2"],
  ["counterOfferInput", "2.35"],
  ["payment", "2.35"],
])("where stakes are whole amounts, 2,35 typed as %s is %s", (kind, text) => {
  setCurrentFlavor("pellavo_cm");
  const change = vi.fn();
  render(<DudInputFieldWidget kind={kind} label="Field" value="" onChanged={change} />);
  fireEvent.change(screen.getByRole("textbox"), { target: { value: "2,35" } });
  expect(change).toHaveBeenCalledExactlyOnceWith(text);
});

// With both separators present, the later one marks the decimals: "1.234,50 €" gives 1234.50.
// Spaces, currency signs and invisible direction marks are dropped.
test.each([
  ["1,5", "1.5"],
  [",5", "0.5"],
  ["١٢،٥", "12.5"],
  ["1.2.", "1.2"],
  ["\u2066€\u00a01\u00a0234,50\u2069", "1234.50"],
  ["1.234,50 €", "1234.50"],
  ["CHF 1’234.50", "1234.50"],
  ["١٬٢٣٤٫٥", "1234.5"],
])("%s typed or pasted is a stake of %s", (typed, text) => {
  const change = vi.fn();
  render(<DudInputFieldWidget kind="dudAmountInput" label="Stake" value="" onChanged={change} />);
  fireEvent.change(screen.getByRole("textbox"), { target: { value: typed } });
  expect(change).toHaveBeenCalledExactlyOnceWith(text);
});

// The brand's whole stakes don't apply to a coin. Stakes and payments take eight decimals here, so
// the ninth of 0,123456789 is cut, while a counter-offer stays at two.
test.each<[StakeInputKind, before: string, typed: string, text: string]>([
  ["dudAmountInput", "0.0001234", "0.00012345", "0.00012345"],
  ["payment", "", "0,123456789", "0.12345678"],
  ["counterOfferInput", "", "2.345", "2.34"],
  ["payment", "1.234", "1.234.", "1.234"],
])("in a coin, %s takes %j and then %j as %s", (kind, before, typed, text) => {
  holdBitcoin();
  setCurrentFlavor("pellavo_cm");
  const change = vi.fn();
  render(<DudInputFieldWidget kind={kind} label="Field" value={before} onChanged={change} />);
  fireEvent.change(screen.getByRole("textbox"), { target: { value: typed } });
  expect(change).toHaveBeenCalledExactlyOnceWith(text);
});

test("shows typed text before its parent updates, and then the parent's value", () => {
  // Ignores `onChanged`, so the parent's value changes only through `rerender`.
  const field = (value: string) => (
    <DudInputFieldWidget kind="dudAmountInput" label="Stake" value={value} onChanged={() => {}} />
  );
  const view = render(field("5"));
  const input = screen.getByRole<HTMLInputElement>("textbox");
  fireEvent.change(input, { target: { value: "50" } });
  expect(input.value).toBe("50");
  view.rerender(field("50"));
  // Nobody typed 200, so this shows that earlier typing doesn't hide a later value from the
  // parent.
  view.rerender(field("200"));
  expect(input.value).toBe("200");
});
