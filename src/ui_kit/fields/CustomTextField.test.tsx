/*
 * Checks the text field in a rendered form: when errors show, how passwords, codes and addresses
 * are treated, when it takes focus, and what stake formatting makes of typed text. The tests
 * render `Field`, which stores the text as a parent would, and then read the DOM input.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import { useState } from "react";
import { expect, test } from "vitest";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { CustomTextField, type CustomTextFieldProps } from "./CustomTextField";
import { stakeInputFormatter } from "./stakeInputFormatter";

/**
 * The text field is controlled, so without this state typed text wouldn't stay in it. `value` and
 * `onChanged` come after the spread, so a test can't replace them; it sets the first text with
 * `start`.
 */
function Field({ start = "", ...field }: Partial<CustomTextFieldProps> & { start?: string }) {
  const [value, setValue] = useState(start);
  return <CustomTextField {...field} value={value} onChanged={setValue} />;
}

/**
 * Doesn't find a hidden password, because such an input has no textbox role. Those tests search by
 * label.
 */
const input = () => screen.getByRole<HTMLInputElement>("textbox");

test.each([
  [false, "Too short", true],
  [false, undefined, false],
  [true, "Too short", false],
])("valid: %s, error text: %s, so the error is shown: %s", (isValid, errorText, isShown) => {
  render(<Field label="Name" isValid={isValid} errorText={errorText} />);
  expect(screen.queryByText("Too short") !== null).toBe(isShown);
});

test("the eye shows a password and hides it again", () => {
  render(<Field label="Password" isPassword start="secret" />);
  const field = screen.getByLabelText<HTMLInputElement>("Password");
  const types = [field.type];
  // The button's name tells what the next tap does, so finding the second name also proves that
  // the first click changed it.
  for (const eye of ["FIELDS.SHOW_PASSWORD", "FIELDS.HIDE_PASSWORD"]) {
    fireEvent.click(screen.getByRole("button", { name: eye }));
    types.push(field.type);
  }
  expect(types).toEqual(["password", "text", "password"]);
});

// Both rows type the same Arabic-Indic digits. Converting them in a password would change the
// password.
test.each([
  [false, "SPIN20"],
  [true, "SPIN٢٠"],
])("a password (%s) keeps the digits of its keyboard, a code doesn't", (isPassword, shown) => {
  render(<Field label="Code" isPassword={isPassword} />);
  const field = screen.getByLabelText<HTMLInputElement>("Code");
  fireEvent.change(field, { target: { value: "SPIN٢٠" } });
  expect(field.value).toBe(shown);
});

test("no keyboard makes another address of what is typed", () => {
  render(<Field label="Email" inputMode="email" />);
  const read = (attribute: string) => input().getAttribute(attribute);
  expect([read("autocapitalize"), read("autocorrect")]).toEqual(["none", "off"]);
});

test("focuses on the click, not earlier: if the layout changed before it, the click could press a button", () => {
  render(<Field label="Name" />);
  // The input's parent is the box that handles taps beside the text.
  const box = input().parentElement!;
  fireEvent.mouseDown(box);
  fireEvent.mouseUp(box);
  expect(document.activeElement).not.toBe(input());
  fireEvent.click(box);
  expect(document.activeElement).toBe(input());
});

test("the hint makes room as soon as someone wants to type", () => {
  render(<Field label="Name" hint="Anna" />);
  expect(input().placeholder).toBe("Anna");
  fireEvent.focus(input());
  expect(input().placeholder).toBe("");
  fireEvent.blur(input());
  expect(input().placeholder).toBe("Anna");
});

// Extra decimals are cut, not rounded: 12.345 gives 12.34. "12." keeps its point so that decimals
// can follow, and the last brand takes whole stakes, so 12.5 gives 12.
test.each([
  ["rivolo", "007", "0"],
  ["rivolo", "12.345", "12.34"],
  ["rivolo", "12.", "12."],
  ["rivolo", "x", ""],
  ["rivolo", "١٢٫٥", "12.5"],
  ["pellavo_cm", "12.5", "12"],
])("at %s, a stake typed as %s becomes %s", (brand, typed, shown) => {
  setCurrentFlavor(brand);
  render(<Field label="Stake" inputMode="decimal" formatters={[stakeInputFormatter]} />);
  // Sets the whole text in one event, as pasting does, rather than key by key.
  fireEvent.change(input(), { target: { value: typed } });
  expect(input().value).toBe(shown);
});
