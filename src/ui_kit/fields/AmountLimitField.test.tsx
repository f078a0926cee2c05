/*
 * Checks which error `AmountLimitField` shows for a limit and what it makes of typed text. `Field`
 * holds the value, so the input shows what is left after the formatting. The errors are recognized
 * by their translation keys.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import { type ComponentProps, useState } from "react";
import { expect, test, vi } from "vitest";
import { wholeAmountInputFormatter } from "@/core/formats/amountInputFormatters";
import { holdBitcoin } from "~tests/holdBitcoin";
import { AmountLimitField } from "./AmountLimitField";

type Props = Pick<
  ComponentProps<typeof AmountLimitField>,
  "allowsZero" | "formatters" | "isOptional" | "maximum" | "onValidityChanged" | "wholeAmountsOnly"
>;

/**
 * The partner's minimum of 20 lies above the general one of 10, which leaves a range where only
 * the partner's is broken.
 */
function Field({ allowsZero = false, maximum = 1000, ...rest }: Props) {
  const [value, setValue] = useState("");
  return (
    <AmountLimitField
      limit={{ kind: "deposit", period: "monthly", balance: "sport" }}
      value={value}
      onTextChanged={setValue}
      minimum={allowsZero ? 0 : 10}
      partnerMinimum={20}
      maximum={maximum}
      allowsZero={allowsZero}
      {...rest}
    />
  );
}

/**
 * Replaces the whole text at once, as pasting would, instead of adding to it.
 */
const type = (value: string) =>
  fireEvent.change(screen.getByRole("textbox"), { target: { value } });

const key = "USER.USER_PAGE.LIMITS.TAB_DEPOSIT.FIELD_MONTHLY.BALANCE_SPORT.ERROR.";
/**
 * Only the end of the key, such as `MIN_PARTNER_LIMIT`, or undefined if there is no such error.
 */
const shownError = () => screen.queryByText(new RegExp(key))?.textContent?.slice(key.length);
const tooLow = "MIN_PARTNER_LIMIT";
const outside = "EXCEED_REMAINING";

// 5 and 1001 are outside 10 to 1000, while 15 is inside but below the partner's 20. Where zero is
// allowed, 0 is right, yet 0.05 is still refused.
test.each([
  [false, "5", outside],
  [false, "15", tooLow],
  [false, "500", undefined],
  [false, "1001", outside],
  [true, "0", undefined],
  [true, "0.05", outside],
])("zero allowed: %s; a limit of %s has the error %s", (allowsZero, amount, error) => {
  render(<Field allowsZero={allowsZero} />);
  type(amount);
  expect(shownError()).toBe(error);
});

// All eight decimals must reach `onTextChanged`, whereas in the next test `1.239` loses its third.
test("a limit may be a small part of a coin", () => {
  holdBitcoin();
  const change = vi.fn();
  const limit = { kind: "deposit", period: "daily" } as const;
  const bounds = { minimum: 0, partnerMinimum: 0, allowsZero: true };
  render(<AmountLimitField {...{ limit, ...bounds }} value="" onTextChanged={change} />);
  type("0.00512345");
  expect([change.mock.calls, screen.queryByText(/ERROR/)]).toEqual([[["0.00512345"]], null]);
});

// The 80 typed first tells a refused text from an emptied one: if the text can't be read as an
// amount, the 80 stays. Surplus decimals are cut off, not rounded: `1.239` becomes `1.23`.
test.each([
  ["1.234,50", "1234.50"],
  ["1 000", "1000"],
  ["500 €", "500"],
  ["ten", "80"],
  ["1.234.567", "80"],
  ["Rs.500", "80"],
  ["1.239", "1.23"],
  ["000", "000"],
  [",5", ".5"],
  ["", ""],
])("after 80, the text %j becomes %j", (text, shown) => {
  render(<Field />);
  type("80");
  type(text);
  expect(screen.getByRole<HTMLInputElement>("textbox").value).toBe(shown);
});

// Of an amount with decimals, only the whole part is left: `1.234,50 €` becomes `1234`.
test.each([
  ["1 000", "1000"],
  ["1.234,50 €", "1234"],
  ["8.0", "80"],
  ["ten", "80"],
  ["1,234,567", "80"],
  ["kr. 500", "80"],
])("after 80 in whole amounts, the text %j becomes %j", (text, shown) => {
  render(<Field wholeAmountsOnly formatters={[wholeAmountInputFormatter]} />);
  type("80");
  type(text);
  expect(screen.getByRole<HTMLInputElement>("textbox").value).toBe(shown);
});

// The callback gets true while there is an error: 5 is below the minimum of 10, and the emptied
// field is right again. Exactly two calls also mean that nothing is reported before the first
// input.
test("where no limit is needed, an emptied field is right again", () => {
  const judge = vi.fn();
  render(<Field isOptional onValidityChanged={judge} />);
  type("5");
  type("");
  expect(judge.mock.calls).toEqual([[true], [false]]);
});

// The second render keeps the state of `Field`, so the 500 is still there and breaks the new
// maximum of 400 without any typing. Without `isOptional`, an emptied field has a message of its
// own.
test("an emptied field and a lowered maximum are noticed", () => {
  const view = render(<Field />);
  type("500");
  view.rerender(<Field maximum={400} />);
  expect(shownError()).toBe(outside);
  type("");
  expect(screen.queryByText(/LIMIT.EMPTIED$/)).not.toBeNull();
});
