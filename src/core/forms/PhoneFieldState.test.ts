/*
 * Builds small registration forms from JSON with a phone and a country field, changes one of them,
 * and compares the prefix shown with the number that the form would send. The number is sent as
 * the digits of the code followed by those typed, without the "+". The last test uses the same
 * form to see whether a code by SMS applies in the chosen country.
 */
import { expect, test } from "vitest";
import { defaultPartnerConfig, setPartnerConfig } from "@/core/backend/PartnerConfig";
import type { Json, JsonObject } from "@/core/backend/protocol";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { PhoneFieldState } from "./PhoneFieldState";
import { parseRegistrationForm } from "./parseRegistrationForm";
import { smsVerificationApplies } from "./smsVerificationApplies";

function openForm(phoneEntry: JsonObject, countryEntry: JsonObject = {}) {
  const countries = ["AM", "GE", "PL"];
  // A test's own entries are spread last, so they replace these defaults, even the field's type.
  const entries: readonly Json[] = [
    { type: "phone", keys: ["phone"], ...phoneEntry },
    { type: "country", keys: ["country_code"], in_countries: countries, ...countryEntry },
  ];
  const form = parseRegistrationForm([{ fields: [entries] }]);
  const phone = form.find("phone");
  const country = form.find("country_code");
  // Also narrows the types, so that the tests can use the phone field's own methods.
  if (!(phone instanceof PhoneFieldState) || !country) throw new Error("No such fields.");
  const sent = () => form.collectValues().get("phone");
  return { form, phone, country, sent };
}

test("the country that the player chooses says what their number looks like", () => {
  const { form, phone, country, sent } = openForm(
    { validators: [{ function: "notEmpty" }] },
    { updatePhoneSettings: true, phoneValidators: { PL: [{ function: "eqLength9" }] } },
  );
  // Nobody has chosen a country yet: AM, the first of the list, is preselected and sets the code.
  expect([phone.prefix, phone.country]).toEqual(["+374", "AM"]);
  phone.type("77123456");
  expect(sent()).toBe("37477123456");

  country.setValue("PL");
  // The new country empties the number, since it was typed for another format.
  expect([phone.prefix, phone.value, sent()]).toEqual(["+48", "", ""]);
  expect(form.steps[0]?.validate()).toBe(phone);
  // Eight digits, one fewer than the validator for PL demands.
  phone.type("60070080");
  expect(form.steps[0]?.validate()).toBe(phone);
  phone.type("600700800");
  // Choosing the same country again, or validating, resets nothing.
  country.setValue("PL");
  expect(form.steps[0]?.validate()).toBeUndefined();
  expect(sent()).toBe("48600700800");
});

test("a code of the player's own choice follows their country, if the form offers it", () => {
  const { phone, country, sent } = openForm({ multi_country: true, in_countries: ["GE", "AM"] });
  expect([...phone.codes.keys()]).toEqual(["GE", "AM"]);
  // The code follows the country field, which starts with AM, although GE comes first among the
  // phone's own codes.
  expect(phone.prefix).toBe("+374");
  phone.type("599123456");
  // PL isn't among the codes on offer, so the former one stays.
  country.setValue("PL");
  expect(phone.prefix).toBe("+374");
  phone.chooseCountry("GE");
  expect(sent()).toBe("995599123456");
});

test("a whole number brings its country's code, where the player could choose it", () => {
  const { phone, sent } = openForm({ multi_country: true, in_countries: ["GE", "AM"] });
  phone.takeWhole("+995 599 123 456");
  expect([phone.country, sent()]).toEqual(["GE", "995599123456"]);
  // +48 isn't on offer either: the whole number is ignored, and the one before it stays.
  phone.takeWhole("+48600700800");
  expect([phone.country, sent()]).toEqual(["GE", "995599123456"]);
});

test("where nobody knows the country's code, the player types it, too", () => {
  // An option without a prefix leaves just "+", in spite of the default code +49. The digits typed
  // must then include the code: 0151234567 is invalid, 49151234567 is valid.
  const nowhere = { value: "XX", phoneSettings: {} };
  const { form, phone, sent } = openForm(
    { default_country_code: "+49" },
    { type: "dropDown", values: [nowhere], updatePhoneSettings: true },
  );
  phone.type("0151234567");
  expect(form.steps[0]?.validate()).toBe(phone);
  phone.type("49151234567");
  expect(form.steps[0]?.validate()).toBeUndefined();
  expect([phone.prefix, sent()]).toEqual(["+", "49151234567"]);
  phone.takeWhole("+48600700800");
  expect(sent()).toBe("48600700800");
});

test("a zero in front is dropped where a brand says so, also when the code comes later", () => {
  const entry = { multi_country: true, update_by_country_change: false };
  const typeFirst = () => {
    const { phone, sent } = openForm(entry);
    phone.chooseCountry("GE");
    phone.type("077123456");
    // The zero was typed under GE's code, so it has to be dealt with again under the new one: 374
    // + 077123456, or 374 + 77123456 without it.
    phone.chooseCountry("AM");
    return sent();
  };
  expect(typeFirst()).toBe("374077123456");
  setCurrentFlavor("nalvori_am");
  expect(typeFirst()).toBe("37477123456");
});

// With "unknown", the outcome follows `smsRestrictions`. With the other two types the country
// decides, and [1] doesn't allow a code for AM under "exclusive".
test.each([
  ["unknown", [1], "AM", true],
  ["unknown", [2], "AM", false],
  ["inclusive", [], "AM", true],
  ["inclusive", [], "GE", false],
  ["exclusive", [1], "AM", false],
  ["exclusive", [], "GE", true],
] as const)("a code by SMS: %s, %j, in %s: %s", (type, smsRestrictions, country, expected) => {
  setPartnerConfig({
    ...defaultPartnerConfig,
    countryRestrictionType: type,
    countryRestrictions: [19],
    smsRestrictions,
  });
  const { form } = openForm({});
  form.find("country_code")?.setValue(country);
  expect(smsVerificationApplies(form)).toBe(expected);
});
