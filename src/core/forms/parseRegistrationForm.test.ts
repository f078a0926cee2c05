/*
 * Builds small forms from JSON entries, fills them in as a player would and checks what the form
 * then shows, validates and sends. Fields are looked up by key and changed through their setters;
 * the step's `validate` then gives back the field at fault, or undefined if there is none. Several
 * tests read `isValid` after a further change without validating again, since it has to follow the
 * values by itself.
 */
import { expect, test } from "vitest";
import type { Json, JsonObject } from "@/core/backend/protocol";
import { takeErrors } from "~tests/reportedErrors";
import { parseRegistrationForm } from "./parseRegistrationForm";

/**
 * Each argument becomes one group of fields on a single page, so `steps[0]` is the form's only
 * step.
 */
const openForm = (...groups: readonly (readonly JsonObject[])[]) =>
  parseRegistrationForm([{ fields: groups as Json }]);

const string = (key: string, more: JsonObject = {}): JsonObject => ({
  type: "string",
  keys: [key],
  ...more,
});

test("unknown entries are left out, the others stay", () => {
  const form = openForm([
    { type: "text", keys: ["empty"], text: "Welcome", validators: [{ function: "notEmpty" }] },
    { type: "text", text: "Nobody's" },
    { type: "hologram", keys: ["email"] },
    string("e-mail"),
    string("Email", { label: "First" }),
    string("email", { label: "Second" }),
  ]);
  expect(form.steps[0]?.fields).toHaveLength(3);
  // The text carries the rule "notEmpty" but can't fail it, because texts are parsed without their
  // rules.
  expect(form.steps[0]?.validate()).toBeUndefined();
  // The lookup ignores case, and of two fields with the same key the later one is found.
  expect(form.find("EMAIL")?.definition.settings).toMatchObject({ label: "Second" });
});

test("numbers are accepted as texts, and an unreadable setting gets its default", () => {
  const form = openForm([
    {
      type: "dropDown",
      keys: ["doc_type"],
      title: ["Paper"],
      hintText: 17,
      values: [{ value: 1, trCode: true }, { value: {} }, { value: "2", trCode: "Passport" }],
    },
    string("doc_number", { visible_on: { key: "doc_type", eq: [1] } }),
  ]);
  // One report each for the title that is a list, the `trCode` that is a boolean and the option
  // whose value is an object. The number 17 as a hint is simply turned into a text.
  expect(takeErrors()).toHaveLength(3);
  const documentType = form.find("doc_type");
  expect(documentType?.definition.settings).toMatchObject({ title: "", hintText: "17" });
  expect(documentType?.options.map(({ value, trCode }) => [value, trCode])).toEqual([
    ["1", ""],
    ["2", "Passport"],
  ]);
  // Nothing was chosen: the field starts with its first option, "1", which has to match the number
  // 1 in the condition.
  expect(form.find("doc_number")?.isShown).toBe(true);
});

test("trims blanks around the names that players log in with", () => {
  const form = openForm([
    string("email", { validators: [{ function: "email" }] }),
    string("email2", { validators: [{ function: "equalStringWith_email" }] }),
    string("username"),
  ]);
  const typed = { email: " anna@post.example ", email2: "anna@post.example", username: "anna k " };
  for (const [key, text] of Object.entries(typed)) form.find(key)?.setValue(text);
  // The blanks have to be gone before the rules run, or the two addresses would count as
  // different.
  expect(form.steps[0]?.validate()).toBeUndefined();
  // The blank inside "anna k" stays; only those at the ends go.
  expect(Object.fromEntries(form.collectValues())).toEqual({
    email: "anna@post.example",
    email2: "anna@post.example",
    username: "anna k",
  });
});

test("of the empty fields, only a date is sent", () => {
  const form = openForm([{ type: "date", keys: ["birth_date"] }, string("city")]);
  // Neither field was filled in, yet the date appears with an empty text while the city is missing
  // altogether.
  expect(Object.fromEntries(form.collectValues())).toEqual({ birth_date: "" });
});

test("a field hidden by a condition is neither validated nor sent; one that the document hides is sent", () => {
  const notEmpty = [{ function: "notEmpty" }];
  const form = openForm([
    string("gender"),
    string("middle_name", { validators: notEmpty, visible_on: { key: "Gender", eq: ["M"] } }),
    string("btag", { hide: true, initValue: "x", validators: notEmpty }),
  ]);
  const [step] = form.steps;
  const name = form.find("middle_name");
  name?.setValue("Ada");
  // "Ada" is held by the field but kept back, since the gender isn't "M" yet. The condition spells
  // the key "Gender" and still finds the field.
  expect(Object.fromEntries(form.collectValues())).toEqual({ btag: "x" });
  let draws = 0;
  // Listens to the dependent field, not to the gender: a change of the one must notify the other,
  // and exactly once.
  name?.addListener(() => draws++);
  form.find("gender")?.setValue("M");
  expect([name?.isShown, draws]).toEqual([true, 1]);
  name?.setValue("");
  expect(step?.validate()).toBe(name);
  expect(step?.isValid).toBe(false);
  // `isValid` has to change at once: while a field is invalid, the step has no button to validate it
  // again.
  form.find("gender")?.setValue("F");
  // The name is still empty and required, but as it's hidden again, it no longer counts.
  expect(step?.isValid).toBe(true);
  expect(step?.validate()).toBeUndefined();
});

test("what somebody else has filled in for good can't hold the player up", () => {
  const form = openForm([
    string("first_name", { validators: [{ function: "validCharactersOnly" }] }),
  ]);
  const name = form.find("first_name");
  name?.setValue("João");
  expect(form.steps[0]?.validate()).toBe(name);
  // Locking changes neither the value nor the rule; it merely stops the field from being held
  // against the step.
  name?.setLocked(true);
  expect(form.steps[0]?.isValid).toBe(true);
  expect(form.steps[0]?.validate()).toBeUndefined();
});

test("ticking a box enables the fields that depend on it, and circular conditions are harmless", () => {
  const form = openForm([
    { type: "checkBox", keys: ["agree"], validators: [{ function: "required" }], value: "true" },
    string("iban", { enable_on: { key: ["agree"], eq: ["true"] } }),
    string("city", { visible_on: { key: "province", eq: [null, "x"] } }),
    string("province", { visible_on: { key: "city", eq: [null, "y"] } }),
  ]);
  // The box starts unticked although its entry has a `value`, because that is the text "true" and
  // not the boolean.
  expect(form.find("iban")?.isEnabled).toBe(false);
  expect(form.steps[0]?.validate()).toBe(form.find("agree"));
  form.find("agree")?.setValue(true);
  // The boolean `true` has to match the text "true" in the condition.
  expect(form.find("iban")?.isEnabled).toBe(true);
  // City and province each depend on the other's value, so this would not return if their updates
  // kept triggering each other.
  form.find("city")?.setValue("y");
  expect(form.find("province")?.isShown).toBe(true);
});

test("a password has to be typed twice alike, unless the form says once", () => {
  const form = openForm([
    { type: "password", keys: ["password"] },
    { type: "password", keys: ["password_confirmation"], confirmEnable: false },
  ]);
  const password = form.find("password");
  password?.setValue("Grosse-1");
  form.find("password_confirmation")?.setValue("other");
  // Of the two fields, only the first is at fault: the other has `confirmEnable` off and needs no
  // second typing.
  expect(form.steps[0]?.validate()).toBe(password);
  // The password itself is in order, so the error belongs to the confirmation and `error` stays
  // undefined.
  expect([password?.error, password?.confirmationError?.key]).toEqual([
    undefined,
    "REGISTRATION.PASSWORD_ERRORS.DO_NOT_MATCH",
  ]);
  password?.setConfirmation("Grosse-1");
  expect(form.steps[0]?.validate()).toBeUndefined();
});

test("a value that differs from another is no longer wrong once the other is put right", () => {
  const form = openForm([
    string("email"),
    string("email2", { validators: [{ function: "equalStringWith_email", errorText: "differs" }] }),
  ]);
  form.find("email")?.setValue("anna@psot.example");
  form.find("email2")?.setValue("anna@post.example");
  expect(form.steps[0]?.validate()).toBe(form.find("email2"));
  form.find("email")?.setValue("anna@post.exampl");
  // Merely changing the other field isn't enough; the addresses still differ by the last letter.
  expect(form.steps[0]?.isValid).toBe(false);
  form.find("email")?.setValue("anna@post.example");
  // It was the other field that changed, so the error of "email2" has to be judged anew without
  // another `validate`.
  expect(form.steps[0]?.isValid).toBe(true);
});

test("the keyboard leads from text to text, past what isn't shown, and ends before a choice", () => {
  const form = openForm(
    [string("first_name"), string("btag", { hide: true }), string("last_name")],
    [{ type: "date", keys: ["birth_date"] }, string("city")],
  );
  const [step] = form.steps;
  const after = (key: string) => {
    const field = form.find(key);
    return field && step?.fieldAfter(field)?.definition.keys[0];
  };
  // The first name skips the hidden field. The last name leads nowhere, because a date comes next,
  // even though a text follows it. From the date itself the way leads on to the city.
  expect(["first_name", "last_name", "birth_date", "city"].map(after)).toEqual([
    "last_name",
    undefined,
    "city",
    undefined,
  ]);
});
