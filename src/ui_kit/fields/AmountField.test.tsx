/*
 * Types into an `AmountField` and checks when it marks a broken bound. `Payment` holds the value,
 * as a form would, because the field only shows what it's given.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import { useState } from "react";
import { expect, test } from "vitest";
import { AmountField } from "./AmountField";

function Payment({ maximum = "5000.00" }) {
  const [value, setValue] = useState("");
  const bounds = { minimum: 10, maximum };
  return (
    <AmountField
      {...bounds}
      label="Amount"
      value={value}
      onChanged={setValue}
      quickAmounts={[20, 50]}
    />
  );
}

/**
 * Undefined if no bound is marked. `queryByRole` throws if it finds two alerts, so this also
 * proves that just one is.
 */
const broken = () => screen.queryByRole("alert")?.textContent;

test("an amount out of bounds turns one bound red; the minimum only after typing", () => {
  render(<Payment />);
  const field = screen.getByRole<HTMLInputElement>("textbox");
  fireEvent.focus(field);
  fireEvent.change(field, { target: { value: "5" } });
  expect(broken()).toBeUndefined();
  fireEvent.blur(field);
  expect(broken()).toBe("AMOUNT.MINIMUM");
  fireEvent.focus(field);
  // The comma is read as a decimal one: this is 0.01 above the maximum.
  fireEvent.change(field, { target: { value: "5000,01" } });
  expect(broken()).toBe("AMOUNT.MAXIMUM");
  fireEvent.click(screen.getByText("50"));
  expect([field.value, broken()]).toEqual(["50", undefined]);
});

// With a maximum of 0 below the minimum of 10, the row has room for one bound: the minimum, until
// an amount breaks the maximum.
test("if nothing can be paid, the maximum only shows after an attempt", () => {
  render(<Payment maximum="0" />);
  expect(screen.queryByText("AMOUNT.MAXIMUM")).toBeNull();
  fireEvent.change(screen.getByRole("textbox"), { target: { value: "20" } });
  expect(broken()).toBe("AMOUNT.MAXIMUM");
});
