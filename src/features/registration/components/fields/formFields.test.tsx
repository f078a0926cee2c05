/*
 * Tests the registration fields through the rendered form: typing, tapping and pressing Enter as a
 * player would, then checking both the screen and the form's state. Each test describes its fields
 * as JSON entries, which `openForm` parses with the real parser and mounts as a single step.
 * Validation and focusing are called directly on the step and its fields, within `act` so that
 * React applies the updates before the checks.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { Profiler } from "react";
import { expect, test, vi } from "vitest";
import type { Json, JsonObject } from "@/core/backend/protocol";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { parseRegistrationForm } from "@/core/forms/parseRegistrationForm";
import { renderWith } from "~tests/renderWith";
import { watchPages } from "~tests/watchPages";
import { FormFieldWrapper } from "./FormFieldWrapper";
import { focusField } from "./fieldFocus";

/** Renders a form, and records which fields re-render. */
function openForm(...entries: readonly JsonObject[]) {
  // All entries go into one group of one step, so the tests have just that step to deal with.
  const form = parseRegistrationForm([{ fields: [entries as Json] }]);
  const [step] = form.steps;
  if (!step) throw new Error("The form has no step.");
  const rendered: string[] = [];
  renderWith(
    [],
    step.fields.map((field) => {
      const [name = ""] = field.definition.keys;
      return (
        <Profiler key={name} id={name} onRender={() => void rendered.push(name)}>
          <FormFieldWrapper field={field} form={form} step={step} />
        </Profiler>
      );
    }),
  );
  // Mounting renders each field once. The array is emptied in place, since the `Profiler`
  // callbacks go on adding to this same one.
  rendered.length = 0;
  return { form, step, rendered };
}

const string = (key: string, more: JsonObject = {}): JsonObject => ({
  type: "string",
  keys: [key],
  label: key,
  ...more,
});
const input = (label: string) => screen.getByLabelText<HTMLInputElement>(label);
const type = (label: string, value: string) =>
  fireEvent.change(input(label), { target: { value } });
const pressNext = (label: string) => fireEvent.keyDown(input(label), { key: "Enter" });

test("re-renders only the field that changes, and those that depend on it", () => {
  const { rendered } = openForm(
    string("first_name"),
    string("last_name"),
    string("middle_name", { visible_on: { key: "first_name", eq: ["Ada"] } }),
    { type: "switcher", keys: ["subscribe_to_sms"], text: "sms" },
  );
  // "Ad" doesn't meet the condition of "middle_name", so that field neither appears nor
  // re-renders.
  type("first_name", "Ad");
  expect(new Set(rendered)).toEqual(new Set(["first_name"]));
  expect(screen.queryByLabelText("middle_name")).toBeNull();
  // The record isn't emptied in between, so the set covers both changes: "last_name" and the
  // switch haven't re-rendered in either of them.
  type("first_name", "Ada");
  expect(new Set(rendered)).toEqual(new Set(["first_name", "middle_name"]));
  expect(input("middle_name").value).toBe("");
});

test("a refused step shows what is wrong, where the player goes on typing", () => {
  const { step } = openForm(
    string("first_name"),
    string("zip_code", { onlyNumbers: true, validators: [{ function: "eqLength5" }] }),
    string("city", { mask: { mask: "A-A", filter: { A: "[a-z]" } } }),
  );
  // The digit filter leaves "12", which is too short for the length rule.
  type("zip_code", "1a2");
  act(() => {
    const wrong = step.validate();
    // `validate` returns the field to go to, or nothing if the step may be left.
    if (wrong) focusField(wrong);
  });
  expect(document.activeElement).toBe(input("zip_code"));
  expect(screen.getByText("REGISTRATION.VALIDATORS.EQ_LENGTH")).toBeTruthy();
  type("zip_code", "12345");
  expect(step.isValid).toBe(true);
  pressNext("zip_code");
  expect(document.activeElement).toBe(input("city"));
  // The mask adds the separator itself: "ab" is shown as "a-b".
  type("city", "ab");
  expect(input("city").value).toBe("a-b");
});

test("digits of an Arabic keyboard count as digits, also in a field that has a hint alone", () => {
  openForm(
    string("zip_code", { mask: { mask: "##-###", filter: { "#": "[0-9]" } } }),
    string("doc_number", { label: "", hint: "doc_number" }),
  );
  // These are the digits 00123; the mask then sets the hyphen after the second one.
  type("zip_code", "٠٠١٢٣");
  type("doc_number", "AB١٢");
  expect([input("zip_code").value, input("doc_number").value]).toEqual(["00-123", "AB12"]);
});

test("a password keeps every letter, and says at once which can't stay", () => {
  const { form, step } = openForm({
    type: "password",
    keys: ["password"],
    label: "password",
    confirmLabel: "again",
    showValidations: true,
    validators: [{ function: "hasNumericChar" }],
  });
  // Finds the mark of a rule that is met. It's missing for the empty password and appears with
  // "größe1", which contains a digit.
  const rule = () => screen.queryByLabelText("PASSWORD_RULE.MET");
  expect(rule()).toBeNull();
  type("password", "größe1");
  expect(rule()).not.toBeNull();
  expect(form.find("password")?.value).toBe("größe1");
  expect(screen.getByText("REGISTRATION.VALIDATORS.PASSWORD_FOREIGN_SIGN")).toBeTruthy();
  // The configured rule is met here, so it's the foreign letters that make the step refuse the
  // password.
  expect(step.validate()).toBe(form.find("password"));

  type("password", "groesse1");
  pressNext("password");
  expect(document.activeElement).toBe(input("again"));
  type("again", "groesse2");
  act(() => {
    const wrong = step.validate();
    // Moves the focus away from the confirmation, where Enter had put it. Otherwise the last check
    // would pass even if `focusField` did nothing.
    input("password").focus();
    if (wrong) focusField(wrong);
  });
  expect(document.activeElement).toBe(input("again"));
  // Analytics of typing are debounced.
  vi.runOnlyPendingTimers();
});

test("a box names the texts that it's about, and may ask before it's ticked", () => {
  const pages = watchPages();
  const { form } = openForm({
    type: "checkBox",
    keys: ["agree"],
    text: "I know the{TermsAndConditions}and {123}, {nothing}.",
    confirmation_popup: { info: "Sure?", ok_text: "Yes", cancel_text: "No" },
  });
  // Only two of the three references become links; "nothing" is neither a kind of page nor a
  // number, so it's plain text.
  const links = screen.getAllByRole("link");
  for (const link of links) fireEvent.click(link);
  expect(pages.opened.map(({ arguments: page }) => page)).toMatchObject([
    { kind: "termsAndConditions" },
    { slug: "123" },
  ]);
  expect(form.find("agree")?.value).toBe(false);

  const box = () =>
    screen.getByRole("checkbox", { name: /^I know the REG\S+TermsAndConditions and / });
  // The first tap only opens the alert, so the value is still `false` after it.
  fireEvent.click(box());
  expect(form.find("agree")?.value).toBe(false);
  // Runs the confirming action, which comes first in the alert.
  act(() => alertQueue.alerts[0]?.actions[0]?.onPressed?.());
  expect(box().getAttribute("aria-checked")).toBe("true");
  // Unticking takes effect at once, without a second alert.
  fireEvent.click(box());
  expect(form.find("agree")?.value).toBe(false);
});

test.each([
  ["that starts empty can be made", true, false],
  ["that is made already is the only one", false, true],
])("the choice of a single option %s", (_what, emptyInit, isDisabled) => {
  // With `emptyInit` nothing is chosen, and one option is more than zero, so the field is enabled.
  // Without it the single option is already chosen, and one isn't more than one, so it's disabled.
  const values = [{ value: "resident", trCode: "I live here" }];
  openForm({ type: "dropDown", keys: ["pep_status_id"], title: "residency", values, emptyInit });
  const field = screen.getByRole<HTMLButtonElement>("button", { name: /^residency/ });
  expect(field.disabled).toBe(isDisabled);
});

test("the player finds their country's code by its name", async () => {
  const pages = watchPages();
  const { form } = openForm({
    type: "phone",
    keys: ["phone"],
    label: "phone",
    multi_country: true,
    in_countries: ["DE", "PL"],
  });
  fireEvent.click(screen.getByLabelText("PHONE_FIELD.CODE"));
  expect(pages.opened[0]?.arguments).toMatchObject({ codes: ["DE", "PL"] });
  // Closing the page with a value stands in for choosing that country in the sheet.
  await act(() => pages.close("PL"));
  // The label now includes the dial code, which shows that the choice has reached the input.
  type("phone +48", "600700800");
  // The collected value joins code and number without the plus sign.
  expect(form.collectValues().get("phone")).toBe("48600700800");
  vi.runOnlyPendingTimers();
});
