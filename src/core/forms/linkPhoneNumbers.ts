/*
 * Registers listeners that carry choices from other fields to each phone field. Each link is
 * applied once at the start, then again on new values.
 */
import type { FormFieldState } from "./FormFieldState";
import { onNewValue } from "./onNewValue";
import { PhoneFieldState } from "./PhoneFieldState";
import { phoneCodeTable } from "./phoneCodeTable";

/**
 * Keeps phone fields in step with other fields: a choice there can set the number's format or the
 * country's code.
 */
export function linkPhoneNumbers(
  fields: readonly FormFieldState[],
  countryField: FormFieldState | undefined,
) {
  const phones = fields.filter((field) => field instanceof PhoneFieldState);
  for (const phone of phones) {
    for (const field of fields) {
      const { settings } = field.definition;
      if (!("updatePhoneSettings" in settings && settings.updatePhoneSettings)) continue;
      const take = () => {
        const option = field.options.find(({ value }) => value === field.value);
        const isCountry = option !== undefined && Object.hasOwn(phoneCodeTable, option.value);
        phone.takePhoneSettings(option?.phoneSettings, isCountry ? option.value : undefined);
      };
      take();
      // Only a later change clears the number; the first `take` leaves it alone, as a format made
      // for one choice may not fit the next.
      onNewValue(field, () => {
        phone.forget();
        take();
      });
    }
    if (countryField && phone.followsCountry) {
      // A country that was merely preselected counts as a guess, so it can't replace a code the
      // player chose.
      const follow = () =>
        phone.chooseCountry(String(countryField.value ?? ""), !countryField.isChosen);
      follow();
      onNewValue(countryField, follow);
    }
  }
}
