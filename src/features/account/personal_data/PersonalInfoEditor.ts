/*
 * Decides for each personal field which input it gets, which options it offers and how its text is
 * checked. `createEditor` picks the case, `ofText` and `ofChoice` fill in the defaults, and `must`
 * builds validators that return an error key, or undefined for a valid text. The brand's
 * strictness is read when an editor is created, so an existing editor keeps the rules it was made
 * with.
 */
import { accountValues } from "@/core/brand/accountValues";
import type { FieldError } from "@/core/forms/FieldValidator";
import { isEmailAddress } from "@/core/forms/isEmailAddress";
import { phoneCodeTable } from "@/core/forms/phoneCodeTable";
import type { PersonalInformationKey } from "./PersonalInformationKeys";

/** One option. Its text key consists of the prefix and the code. */
export interface ChoiceOption {
  readonly code: string;
  readonly labelPrefix: string;
}

/** How the player changes one row. */
export interface PersonalInfoEditor {
  readonly kind: "text" | "choice" | "date";
  /** For the kind "choice". */
  readonly options: readonly ChoiceOption[];
  readonly keyboard?: "email" | "digits" | "code";
  /** Returns the error of a text, if there is one. */
  findError(text: string): FieldError | undefined;
}

const prefix = "USER.USER_PAGE.PERSONAL_INFORMATION";

const genders: readonly ChoiceOption[] = ["M", "F"].map((code) => ({
  code,
  labelPrefix: "REGISTRATION.GENDER_NAME.",
}));

/**
 * The first prefix is already a whole text key, as its code adds nothing. Its empty code fails
 * `notEmpty`, so it can be shown but doesn't pass validation.
 */
const exposures: readonly ChoiceOption[] = [
  { code: "", labelPrefix: `${prefix}.POLIT_EXPOSED_PERSON.EMPTY` },
  { code: "8", labelPrefix: `${prefix}.POLIT_EXPOSED_PERSON.` },
];

/**
 * More countries than the registration offers: some players come from countries that no longer exist.
 */
function countries(): readonly ChoiceOption[] {
  const codes = Object.keys(phoneCodeTable);
  // A Set keeps the first place of a duplicate, so A, CI, B becomes CI, A, B.
  const sorted = accountValues.countryCiFirst ? [...new Set(["CI", ...codes])] : codes;
  return sorted.map((code) => ({ code, labelPrefix: "REGISTRATION.COUNTRY." }));
}

/** Returns a validator that also rejects an empty text. */
const must =
  (isRight: (text: string) => boolean, key = `${prefix}.EMPTY_VALIDATION`) =>
  (text: string): FieldError | undefined =>
    text !== "" && isRight(text) ? undefined : { key };

const notEmpty = must(() => true);

/**
 * `rest` comes last, so that a given `findError` replaces the default check.
 */
const ofText = (rest: Partial<PersonalInfoEditor> = {}): PersonalInfoEditor => ({
  kind: "text",
  options: [],
  findError: notEmpty,
  ...rest,
});

const ofChoice = (options: readonly ChoiceOption[]) => ofText({ kind: "choice", options });

function findEmailError(text: string): FieldError | undefined {
  // An empty text gets the error for empty values from `notEmpty`, and a valid address gets
  // undefined. Only a malformed one goes on to the next line.
  if (text === "" || isEmailAddress(text)) return notEmpty(text);
  return { key: "REGISTRATION.VALIDATORS.NOT_VALID_EMAIL" };
}

/**
 * Counts length only, whatever the characters are. An empty text fails here as well, so this needs
 * no `must`.
 */
const hasTenSigns = (text: string): FieldError | undefined =>
  text.length === 10
    ? undefined
    : { key: "REGISTRATION.VALIDATORS.EQ_LENGTH", args: { count: "10" } };

/** The editor depends on the brand and its country. */
export function createEditor(key: PersonalInformationKey): PersonalInfoEditor {
  const { strictIdentityData: isStrict, tenCharPersonalId } = accountValues;
  switch (key) {
    case "email":
      return ofText({ keyboard: "email", findError: findEmailError });
    case "phoneNumber":
      return ofText({ keyboard: "digits" });
    case "gender":
      return ofChoice(genders);
    case "countryCode":
      return ofChoice(countries());
    case "clientStatus":
      return ofChoice(exposures);
    case "birthDate":
      return ofText({ kind: "date" });
    case "passportNumber": {
      // Without strict rules `isRight` accepts everything, but `must` still rejects an empty text.
      const isRight = (text: string) => !isStrict || /^[a-zA-Z0-9]{9}$/.test(text);
      return ofText({
        keyboard: "code",
        findError: must(isRight, `${prefix}.PASSPORT_VALIDATION`),
      });
    }
    case "personalId":
      return ofText({ keyboard: "code", findError: tenCharPersonalId ? hasTenSigns : notEmpty });
    case "iban": {
      // Strict brands take PL and 26 digits without spaces, 28 characters in all.
      const isRight = (text: string) => !isStrict || /^PL\d{26}$/.test(text);
      return ofText({ keyboard: "code", findError: must(isRight, `${prefix}.IBAN_VALIDATION`) });
    }
    default:
      return ofText();
  }
}
