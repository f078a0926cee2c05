/*
 * Sends single entries through the real form parser and checks which options the field offers, in
 * what order, and which one is preselected. The detected country and the partner configuration are
 * shared state that isn't reset here, so a test that depends on them has to set them itself.
 */
import { expect, test } from "vitest";
import { defaultPartnerConfig, setPartnerConfig } from "@/core/backend/PartnerConfig";
import type { JsonObject } from "@/core/backend/protocol";
import { setGeoData } from "@/core/session/geo";
import { parseRegistrationForm } from "./parseRegistrationForm";

function openField(entry: JsonObject) {
  const field = parseRegistrationForm([{ fields: [[entry]] }]).steps[0]?.fields[0];
  if (!field) throw new Error("The form has no such field.");
  return field;
}

const country = (more: JsonObject) =>
  openField({ type: "country", keys: ["country_code"], ...more });
const detect = (countryCode: string) =>
  setGeoData({ countryCode, isUserFromEu: true, details: {} });

// The third column is the detected country, "" for none. It's in lower case once, since the
// comparison with the options ignores case. Unknown codes such as "XX" and "??" are expected to
// vanish without an error.
test.each<[string, JsonObject, string, readonly string[]]>([
  ["are those of the form that exist", { in_countries: ["RO", "XX"] }, "", ["RO"]],
  [
    "without those that it leaves out",
    { in_countries: ["RO", "AM"], out_countries: ["AM"] },
    "",
    ["RO"],
  ],
  [
    "stand by name, after the preferred ones",
    { in_countries: ["DE", "AM", "GB", "AL"], sorter_countries: ["GB", "??", "DE"] },
    "",
    ["GB", "DE", "AL", "AM"],
  ],
  [
    "begin where the player is",
    { in_countries: ["DE", "AM", "GB"], sorter_countries: ["GB"], emptyInit: true },
    "de",
    ["DE", "GB", "AM"],
  ],
])("countries %s", (_, entry, detected, expected) => {
  detect(detected);
  const field = country(entry);
  expect(field.options.map(({ value }) => value)).toEqual(expected);
  // This holds even for the row with `emptyInit`: a detected country is preselected regardless,
  // and only the fallback to the first option is suppressed.
  expect(field.value).toBe(expected[0]);
});

test("what stands on top is chosen, unless the form leaves it to the player", () => {
  setPartnerConfig({ ...defaultPartnerConfig, regCurns: ["TRY", "EUR"] });
  const currency = { type: "currency", keys: ["currency_name"] };
  expect(openField(currency).value).toBe("TRY");
  expect(openField({ ...currency, emptyInit: true }).value).toBeUndefined();
  // Starting from the defaults again drops the `regCurns` set above, so the supported currencies
  // are used.
  setPartnerConfig({ ...defaultPartnerConfig, supportedCurrencies: ["USD"] });
  expect(openField(currency).options).toEqual([{ value: "USD", trCode: "USD" }]);
});

test("with other options, a choice stays if it's still among them", () => {
  const province = openField({
    type: "dropDown",
    keys: ["province"],
    values: [{ value: "DE-BE" }],
    emptyInit: true,
  });
  province.setValue("DE-BE");
  // The chosen option moves to second place and gets a new label, which shows that the choice is
  // kept by value, not by position.
  province.setOptions([
    { value: "DE-BY", trCode: "Bavaria" },
    { value: "DE-BE", trCode: "Berlin" },
  ]);
  expect(province.value).toBe("DE-BE");
  province.setOptions([{ value: "DE-BY", trCode: "Bavaria" }]);
  expect(province.value).toBeUndefined();
});
