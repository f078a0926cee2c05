/*
 * Chooses the keyboard and autofill hints of a text input from the keys of its field. The keys are
 * looked up in their order and the first entry found is used whole, without merging it with later
 * ones: for "doc_number" and "city" it's the entry of "city". Only if no key has an entry is
 * autofill turned off. An entry such as that of "iban" sets capitalisation alone, so
 * `autoComplete` stays unset there instead of becoming "off".
 */
import type { TextInputProps } from "react-native";
import type { RegistrationFieldKey } from "@/core/forms/registrationFieldKeys";

type Hints = Pick<TextInputProps, "autoComplete" | "textContentType" | "autoCapitalize">;

/** Autofill and capitalisation of the text inputs, by field. */
const hintsByKey: Partial<Record<RegistrationFieldKey, Hints>> = {
  email: { autoComplete: "email", autoCapitalize: "none" },
  email2: { autoComplete: "email", autoCapitalize: "none" },
  username: { autoComplete: "username", autoCapitalize: "none" },
  first_name: { autoComplete: "given-name", autoCapitalize: "words" },
  middle_name: { autoComplete: "additional-name", autoCapitalize: "words" },
  last_name: { autoComplete: "family-name", autoCapitalize: "words" },
  address: { autoComplete: "street-address", autoCapitalize: "words" },
  city: {
    autoComplete: "postal-address-locality",
    textContentType: "addressCity",
    autoCapitalize: "words",
  },
  province: {
    autoComplete: "postal-address-region",
    textContentType: "addressState",
    autoCapitalize: "words",
  },
  zip_code: { autoComplete: "postal-code", autoCapitalize: "characters" },
  iban: { autoCapitalize: "characters" },
  swift_code: { autoCapitalize: "characters" },
  promo_code: { autoCapitalize: "none" },
  birth_city: { autoCapitalize: "words" },
  account_holder: { autoComplete: "name", autoCapitalize: "words" },
};

/** The hints for the first key that has any. */
export const autofillOf = (keys: readonly RegistrationFieldKey[]): Hints =>
  keys.map((key) => hintsByKey[key]).find(Boolean) ?? { autoComplete: "off" };
