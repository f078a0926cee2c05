import { translate } from "@/core/localization/translate";
import { geoData } from "@/core/session/geo";
import type { FieldOption } from "./FieldOption";
import type { FieldSettings } from "./fieldEntries";
import { parseFieldValidators } from "./parseFieldValidators";
import { phoneCodeTable } from "./phoneCodeTable";

/** Nobody comes from there any more, or can say so. */
const notOffered = ["CS", "SU", "YU", "XC"];

/** The countries that players choose from, by their codes, in the table's order. */
export const countryOptionTable: ReadonlyMap<string, FieldOption> = new Map(
  Object.entries(phoneCodeTable)
    .filter(([code]) => !notOffered.includes(code))
    .map(([code, { prefix }]) => [
      code,
      {
        value: code,
        trCode: `REGISTRATION.COUNTRY.${code}`,
        phoneSettings: { prefix, mask: "", hint: "", validators: [] },
      },
    ]),
);

interface CountryChoice {
  /** Only these, in this order; all where it names none. */
  readonly inCountries: readonly string[];
  readonly outCountries: readonly string[];
}

/** What a table says of the countries that a field offers. */
export function pickCountries<Entry>(
  table: ReadonlyMap<string, Entry>,
  { inCountries, outCountries }: CountryChoice,
): ReadonlyMap<string, Entry> {
  const codes = inCountries.length > 0 ? inCountries : [...table.keys()];
  const offered = codes.filter((code) => !outCountries.includes(code));
  return new Map(
    offered.flatMap((code) => {
      const entry = table.get(code);
      return entry ? [[code, entry] as const] : [];
    }),
  );
}

/** The country where the player seems to be, if it's among these. */
export const findDetectedCountry = (options: readonly FieldOption[]): FieldOption | undefined =>
  options.find(({ value }) => value.toLowerCase() === geoData().countryCode.toLowerCase());

/** The same options, with the country where the player seems to be on top. */
export function putDetectedCountryFirst(options: readonly FieldOption[]): readonly FieldOption[] {
  const detected = findDetectedCountry(options);
  return detected ? [detected, ...options.filter((option) => option !== detected)] : options;
}

/** By name, after those that the form prefers and the one where the player seems to be. */
export function countryOptions(settings: FieldSettings<"country">): readonly FieldOption[] {
  const offered = pickCountries(countryOptionTable, settings);
  const preferred = settings.sorterCountries.flatMap((code) => offered.get(code) ?? []);
  const others = [...offered.values()]
    .filter((option) => !preferred.includes(option))
    .map((option) => ({ option, name: translate(option.trCode) }))
    .sort((one, other) => Number(one.name > other.name) - Number(one.name < other.name))
    .map(({ option }) => option);
  return putDetectedCountryFirst(
    [...new Set([...preferred, ...others])].map((option) => withPhoneRules(option, settings)),
  );
}

function withPhoneRules(option: FieldOption, { phoneValidators }: FieldSettings<"country">) {
  const rules = Object.hasOwn(phoneValidators, option.value) && phoneValidators[option.value];
  if (!rules || !option.phoneSettings) return option;
  const validators = parseFieldValidators(rules);
  return { ...option, phoneSettings: { ...option.phoneSettings, validators } };
}
