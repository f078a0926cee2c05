import type { FieldOption } from "./FieldOption";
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
