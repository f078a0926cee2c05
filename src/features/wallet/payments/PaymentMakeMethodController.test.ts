/*
 * Checks how a payment form settles its amount, whether it may be sent and which values it sends.
 * Except for the masks at the end, the tests go through `openForm`, which parses raw definitions
 * as the backend would send them and hands the fields to a controller. They then act as the player
 * through `set` or `setValue`, or let a second form take over the first. What counts afterwards is
 * read from `amount`, `isValid`, `fields` and `collect`. The current currency is shared state, so
 * `openForm` sets it before it parses.
 */
import { expect, test } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import type { AmountRules } from "./amountBounds";
import { parsePaymentFormFields } from "./PaymentFormField";
import { PaymentMakeMethodController } from "./PaymentMakeMethodController";

const profile: Readonly<Record<string, string>> = {
  iban: "DE02",
  phone: "4915110001001",
  email: "ann@brand.test",
  name: "Ann",
};

/**
 * Nests the expression where the parser looks for it. Spread into a definition, it replaces all of
 * its `rules`.
 */
const pattern = (regexp: string): JsonObject => ({ rules: { pattern: { default: { regexp } } } });

/**
 * Locks only the types that the parser lists as lockable. A "hidden" field with this mark stays
 * unlocked, which a case below relies on.
 */
const locked: JsonObject = { readOnly: true };

/**
 * The name makes this the field for the amount, not the type: other tests turn it into a list.
 */
const amount: JsonObject = { name: "amount", type: "number", required: true };

/**
 * Opens a form with bounds of 10 to 500 unless `rules` replaces them. Without an `account`, no
 * saved card or account is looked up, which differs from passing an empty text.
 */
function openForm(
  fields: readonly JsonObject[],
  rules: Partial<AmountRules> = {},
  account?: string,
  known = profile,
) {
  // Has to come before parsing, because the parser picks the preset amounts of the current
  // currency.
  setCurrentCurrency("EUR");
  const form = new PaymentMakeMethodController(
    parsePaymentFormFields(fields as JsonObject[]),
    { minimum: "10", maximum: "500", ...rules },
    (name) => known[name] ?? "",
    account,
  );
  // Looks the entry up anew on each call, since the controller replaces its entries with every
  // change while the `field` objects stay the same. An unknown name does nothing, and of two
  // fields with one name the first is set.
  const set = (name: string, value: string | boolean) => {
    const entry = form.fields.find(({ field }) => field.name === name);
    if (entry) form.setValue(entry.field, value);
  };
  return { form, set };
}

test.each<[string, Partial<AmountRules>, boolean, string?]>([
  ["10", {}, true],
  ["9.99", {}, false],
  ["500.01", {}, false],
  ["500.01", { maximum: "No Limit" }, true],
  ["500.01", { maximum: "" }, true],
  ["0", { minimum: "" }, false],
  ["x", {}, false],
  ["40", { balance: 50, withdrawable: 40 }, true],
  ["40.01", { balance: 50, withdrawable: 40 }, false, "MORE_THAN_WITHDRAWABLE"],
  ["9", { balance: 50 }, false, "LESS_THAN_MIN"],
  ["51", { balance: 50 }, false, "MORE_THAN_WITHDRAWABLE"],
  ["600", { balance: 900, withdrawable: 700 }, false],
  ["20", { balance: 50, withdrawable: 9.5 }, false, "TOO_LITTLE"],
])("%s with %j may be paid: %s", (text, rules, isValid, reason) => {
  const { form, set } = openForm([amount], rules);
  set("amount", text);
  expect(form.isValid).toBe(isValid);
  expect(form.fields[0]?.error?.key.split(".").at(-1)).toBe(reason);
});

// The buttons come from the EUR list, as texts. Choosing "5" writes it into the amount, where it
// fails the minimum of 10, so a preset gets no exemption. Typing "30" then sets the preset back to
// undefined.
test("a preset amount fills the amount and obeys its bounds, and typing forgets it", () => {
  const { form, set } = openForm([
    amount,
    { name: "quick", type: "custom", props: { amounts: { EUR: [5, 20], USD: [7] } } },
  ]);
  expect(form.fields[1]?.field.amounts).toEqual(["5", "20"]);
  set("quick", "5");
  expect([form.amount?.toString(), form.isValid]).toEqual(["5", false]);
  set("quick", "20");
  expect([form.amount?.toString(), form.isValid]).toEqual(["20", true]);
  set("amount", "30");
  expect(form.fields.map(({ value }) => value)).toEqual(["30", undefined]);
});

// Both fields have a default, 5 and 20. The constructor puts the preset into the amount, so what
// the player sees selected is also what they pay.
test("the preset amount that a form begins with is the amount", () => {
  const preset = { name: "quick", type: "custom", defaultValue: 20 };
  const { form } = openForm([{ ...amount, defaultValue: 5 }, preset]);
  expect(form.fields[0]?.value).toBe(20);
  expect([form.amount?.toString(), form.isValid]).toEqual(["20", true]);
});

test("the reason names an amount that can be paid", () => {
  const { form, set } = openForm([amount], {
    minimum: "10.001",
    balance: 50,
    withdrawable: 40.009,
  });
  const named = () => form.fields[0]?.error?.args?.amount;
  set("amount", "40.01");
  expect(named()).toBe("40.00");
  set("amount", "10");
  expect(named()).toBe("10.01");
});

test("what the player chose outlives a new form from the backend, unless it can't be chosen there", () => {
  const options = ["saved", "new"].map((value) => ({ value, label: value }));
  const fields: JsonObject[] = [
    { ...amount, defaultValue: 20 },
    { name: "card", type: "select", options },
    { name: "bank", type: "select", options },
    { name: "email", type: "email", defaultValue: "old@brand.test" },
    { name: "iban", type: "text" },
  ];
  const { form: last, set } = openForm(fields);
  set("amount", "50");
  set("card", "new");
  set("bank", "new");
  set("iban", "de 89");
  const [first, card, bank, email, iban] = fields;
  // The second form differs where it matters: `bank` has lost the option "new", the email has
  // another default, and the IBAN is locked with a value.
  const { form } = openForm([
    first!,
    card!,
    { ...bank, options: options.slice(0, 1) },
    { ...email, defaultValue: "new@brand.test" },
    { ...iban, defaultValue: "DE89", readOnly: true },
  ]);
  form.takeOver(last);
  const values = form.fields.map(({ value }) => value);
  // The entered 50 beats the default of 20, and "new" is still a card. The bank falls back to
  // "saved". The old email was only a default, so the new one wins, and a locked field with a
  // value takes nothing over.
  expect(values).toEqual(["50", "new", "saved", "new@brand.test", "DE89"]);
  expect(form.amount?.toString()).toBe("50");
});

test("the amount is the preset one, or that of the form before, where nothing else asks for it", () => {
  const { form: last, set } = openForm([{ name: "quick", type: "custom" }]);
  // Without a field for the amount, the row of presets is what is judged, and nothing is selected
  // yet.
  expect(last.isValid).toBe(false);
  set("quick", "50");
  const { form } = openForm([{ name: "pin", type: "text" }]);
  form.takeOver(last);
  expect([last.amount?.toString(), form.amount?.toString()]).toEqual(["50", "50"]);
});

// Hiding the only field for the amount leaves the form without an amount, yet valid, because
// hidden fields aren't judged. Once the presets show, one of them has to be chosen.
test("a hidden amount is neither judged nor sent, and a preset one stands in for it", () => {
  const { form, set } = openForm([
    { name: "all", type: "checkbox" },
    { ...amount, showOn: { all: [false] } },
    { name: "quick", type: "custom", showOn: { kind: ["some"] } },
    { name: "kind", type: "text" },
  ]);
  set("amount", "9000");
  expect(form.isValid).toBe(false);
  set("all", true);
  // The 9000 is still in the hidden field but no longer counts, and `kind` is empty, so the
  // presets are hidden, too.
  expect([form.amount, form.isValid]).toEqual([undefined, true]);
  set("kind", "some");
  expect(form.isValid).toBe(false);
  set("quick", "50");
  expect([form.amount?.toString(), form.isValid]).toEqual(["50", true]);
});

test("of two amounts shown in turn, the visible one counts, and what is typed stays", () => {
  const kind = { name: "kind", type: "select", options: [{ value: "a" }, { value: "b" }] };
  // The "40" is only a start value although it's given as `value`, since the parser never fixes an
  // amount. That's why 600 can replace it.
  const { form, set } = openForm([
    kind,
    { ...amount, showOn: { kind: ["a"] } },
    { ...amount, showOn: { kind: ["b"] }, value: "40" },
  ]);
  expect(form.isValid).toBe(false);
  set("kind", "b");
  expect([form.amount?.toString(), form.isValid]).toEqual(["40", true]);
  // `set` would find the first of the two fields by name, so the second is passed itself.
  form.setValue(form.fields[2]!.field, "600");
  expect([form.amount?.toString(), form.isValid]).toEqual(["600", false]);
  set("kind", "a");
  // The first field has taken the 600 while it was hidden.
  expect(form.amount?.toString()).toBe("600");
});

test.each([
  ["20", "20"],
  // There's no voucher for 37: the list falls back to its default.
  ["37", "50"],
])("%s, typed before the player chose vouchers, becomes %s", (typed, paid) => {
  const { form, set } = openForm([
    { name: "kind", type: "select", options: [{ value: "cash" }, { value: "voucher" }] },
    { ...amount, showOn: { kind: ["cash"] } },
    {
      ...amount,
      type: "select",
      options: [10, 20, 50].map((value) => ({ value })),
      defaultValue: "50",
      showOn: { kind: ["voucher"] },
    },
  ]);
  // The hidden list changes already here, not when vouchers are chosen: it takes 20, which is one
  // of its options, but returns to 50 for 37.
  set("amount", typed);
  expect(form.amount?.toString()).toBe(typed);
  set("kind", "voucher");
  expect([form.amount?.toString(), form.isValid]).toEqual([paid, true]);
});

test.each<[string, string, JsonObject]>([
  ["by its number", "•••• 9020", { card: "b", email: "ann@brand.test" }],
  ["by its number as the value", "b", { card: "b", email: "ann@brand.test" }],
  ["one that is gone", "•••• 1111", { email: "ann@brand.test" }],
  ["one without a number", "", { email: "ann@brand.test" }],
  ["an account that isn't in the list", "bob@brand.test", { email: "bob@brand.test" }],
])("the list begins with the card that was tapped, or empty: %s", (_what, account, sent) => {
  // Only the second card has a label with a number; the first can't be recognised by one.
  const options = [{ value: "a" }, { value: "b", label: "•••• 9020" }];
  const { form, set } = openForm(
    [
      { name: "amount", type: "select", required: true, options: [{ value: 20 }] },
      { name: "card", type: "select", required: true, options },
      { name: "email", type: "email", customAttrs: { prefillFromProfile: "email" } },
    ],
    {},
    account,
  );
  set("amount", "20");
  // The card is required, so the form is valid only if one was found. The amount is a list here
  // and still isn't part of `collect`.
  expect([form.collect(), form.isValid]).toEqual([sent, "card" in sent]);
});

const iban = "FR14 2004 1010 0505 0001 3M02 606";

// The columns are the tapped account, the field's name, changes to its definition, and the value
// that is sent. Undefined means that the field stays empty: a number with gaps, or one that the
// field can't take, isn't replaced by the profile's. If the pattern wants digits only, the spaces
// and the plus sign are dropped.
test.each<[string, string, JsonObject, string | undefined]>([
  ["+49 171 2345678", "phone", {}, "+49 171 2345678"],
  ["+49 171 2345678", "phone", pattern("^\\d+$"), "491712345678"],
  ["+49 171 2345678", "phone", pattern("^0"), undefined],
  // Begins like the player's own.
  ["491712345678", "phone", {}, "491712345678"],
  ["+49 ••• 5678", "phone", {}, undefined],
  ["0171 ... 5678", "phone", {}, undefined],
  ["07XX 123 456", "phone", {}, undefined],
  [iban, "iban", {}, iban],
  // The field would cut it.
  [iban, "iban", { mask: "UU99 9999 9999 9999 9999 99" }, undefined],
  ["FR•• •••• 2606", "iban", {}, undefined],
  ["b_xx@brand.test", "email", {}, "b_xx@brand.test"],
  ["b.o+b@brand.test", "email", pattern("^[a-z]+@[a-z]+"), undefined],
  ["b••@brand.test", "email", { type: "email" }, undefined],
  // A card or another kind of account pays: the phone number is only for contact.
  ["•••• 4417", "phone", {}, "4915110001001"],
  ["bob@brand.test", "phone", {}, "4915110001001"],
  // Only the profile's own can pay, and the player sees it.
  ["+49 171 2345678", "phone", locked, "4915110001001"],
  ["bob@brand.test", "email", { type: "email", ...locked }, "ann@brand.test"],
  // The player wouldn't see it.
  ["+49 171 2345678", "phone", { type: "hidden", ...locked }, "+49 171 2345678"],
])("%s was tapped, and the form asks for the %s (%j): %s pays", (account, name, more, paying) => {
  // Being required, the field makes the form invalid when it's left empty, so `isValid` shows
  // whether anything pays.
  const field = { name, type: "text", required: true, customAttrs: { prefillFromProfile: name } };
  const { form } = openForm([{ ...field, ...more }], {}, account);
  // The field must count as entered even if it was left empty on purpose. Otherwise this call
  // would fill in the profile's number, and another account would pay.
  form.readProfile();
  expect([form.collect()[name], form.isValid]).toEqual([paying, paying !== undefined]);
});

test("where all phone numbers begin with 1, the one that was tapped pays, too", () => {
  const phone = { name: "phone", type: "text", customAttrs: { prefillFromProfile: "phone" } };
  // The last argument replaces the whole profile. The two numbers share just the first digit.
  const { form } = openForm([phone], {}, "14165550199", { phone: "16045550100" });
  expect(form.collect()).toEqual({ phone: "14165550199" });
});

// With a balance of 40, 50 fails although it's below the maximum of 500.
test.each([
  ["5", false],
  ["20", true],
  ["50", false],
])("a preset amount of %s without a field obeys the same bounds: %s", (quick, isValid) => {
  const { form, set } = openForm([{ name: "quick", type: "custom" }], { balance: 40 });
  set("quick", quick);
  expect(form.isValid).toBe(isValid);
});

test.each<[string, JsonObject, JsonObject]>([
  ["fixed", { value: "DE89" }, { isLocked: true, value: "DE89" }],
  ["fixed, against its own pattern", { value: "••89" }, { isLocked: true, value: "••89" }],
  ["an empty value", { value: "" }, { isLocked: false, value: "DE02" }],
  [
    "a box without a tick",
    { type: "checkbox", value: false, customAttrs: {} },
    { isLocked: false, value: false },
  ],
  [
    "a box without a tick, as a text",
    { type: "checkbox", value: "0", customAttrs: {} },
    { isLocked: false, value: false },
  ],
])("what stands in a field is what is sent: %s", (_what, definition, expected) => {
  // The fixed "••89" doesn't match this pattern. It passes because values that the player can't
  // change aren't validated.
  const rules = { pattern: { default: { regexp: "^[A-Z]" } } };
  const iban = { name: "iban", type: "text", rules, customAttrs: { prefillFromProfile: "iban" } };
  const { form, set } = openForm([amount, { ...iban, ...definition }]);
  set("amount", "20");
  const [, entry] = form.fields;
  expect({ isLocked: entry?.field.isLocked, value: entry?.value }).toEqual(expected);
  expect([form.isValid, form.collect().iban]).toEqual([true, expected.value]);
});

// Both rows are visible, so the one with a value is preferred to the first. Choosing 20 in the
// other row clears the 200. Presets are sent under their own names, and the required submit button
// is never judged.
test("of two rows of preset amounts, the one that was used counts", () => {
  const { form, set } = openForm([
    { name: "small", type: "custom" },
    { name: "large", type: "custom" },
    { type: "submit", required: true },
  ]);
  set("large", "200");
  expect([form.amount?.toString(), form.isValid]).toEqual(["200", true]);
  set("small", "20");
  expect([form.collect(), form.isValid]).toEqual([{ small: "20" }, true]);
});

// `kind` starts with its first option, 1, which hides the required card field, so that can't block
// the form. The default "1" doesn't tick the box: the player has to agree.
test("only what is shown is asked for and sent", () => {
  const { form, set } = openForm([
    amount,
    {
      name: "kind",
      type: "select",
      options: [
        { value: 1, label: "IBAN" },
        { value: 2, label: "Card" },
      ],
    },
    { name: "card", type: "text", required: "1", showOn: { kind: [2] } },
    { name: "iban", type: "text", required: true, customAttrs: { prefillFromProfile: "iban" } },
    { name: "agree", type: "checkbox", required: true, defaultValue: "1" },
    { name: "fixed", type: "text", value: "x", defaultValue: "y" },
    { type: "submit", label: "Pay" },
  ]);
  set("amount", "20");
  expect(form.isValid).toBe(false);
  set("agree", true);
  expect(form.isValid).toBe(true);
  expect(form.collect()).toEqual({ kind: 1, iban: "DE02", agree: true, fixed: "x" });
  // The text "2" matches the number 2 in `showOn`, as both are compared as texts. It's sent as the
  // text that was set.
  set("kind", "2");
  expect(form.isValid).toBe(false);
  set("card", "4111");
  expect(form.collect()).toMatchObject({ kind: "2", card: "4111" });
});

// In a mask, 9 stands for a digit, U for a capital, L for a small letter and A for any letter or
// digit. Input becomes upper case only if the mask has U but neither A nor L, so "de" turns into
// "DE" in the first case while "ab-c4" stays.
test.each([
  ["UU99 9999", "de891234", "DE89 1234"],
  ["LL-A9", "ab-c4", "ab-c4"],
])("what is typed into %s takes its form", (mask, typed, text) => {
  const [field] = parsePaymentFormFields([{ name: "iban", type: "text", mask }]);
  expect(field?.mask?.(typed)).toBe(text);
});
