import { translate } from "@/core/localization/translate";
import { geoData } from "@/core/session/geo";
import type { FieldOption } from "./FieldOption";
import type { FieldSettings } from "./fieldEntries";
import { parseFieldValidators } from "./parseFieldValidators";
import { phoneCodeTable } from "./phoneCodeTable";

/** Former countries, and Northern Cyprus. */
const notOffered = ["CS", "SU", "YU", "XC"];

/** The countries to choose from, by ISO code, in the order of `phoneCodeTable`. */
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
  /** Only these countries, in this order; all if it's empty. */
  readonly inCountries: readonly string[];
  readonly outCountries: readonly string[];
}

/** The table's entries for the countries that a field offers. */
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

/** The country of the player's IP address, if it's among the options. */
export const findDetectedCountry = (options: readonly FieldOption[]): FieldOption | undefined =>
  options.find(({ value }) => value.toLowerCase() === geoData().countryCode.toLowerCase());

/** Moves the country of the player's IP address to the top. */
export function putDetectedCountryFirst(options: readonly FieldOption[]): readonly FieldOption[] {
  const detected = findDetectedCountry(options);
  return detected ? [detected, ...options.filter((option) => option !== detected)] : options;
}

/** The detected country first, then those that the form prefers, then all others by name. */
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
