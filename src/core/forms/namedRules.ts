/*
 * Maps the rule names used in form configurations to a test and the key of its error message.
 * Simple rules are patterns wrapped by `matches`; those for identity numbers call the checks in
 * `nationalNumbers`. Each rule judges one value on its own, so a field that needs several
 * conditions has to name several rules.
 */
import { isEmailAddress } from "./isEmailAddress";
import {
  cnpBirthDay,
  isCnp,
  isCpf,
  isEgn,
  isOfAge,
  isPesel,
  isTurkishNumber,
  peselBirthDay,
  siteMinimumAge,
} from "./nationalNumbers";

interface NamedRule {
  /** The last part of the error message's text key. */
  readonly message: string;
  /**
   * `true` means that the value passes. Empty and half-typed texts must give a result, too, not an
   * exception.
   */
  readonly test: (value: string) => boolean;
}

/**
 * The pattern is shared by all calls, so it must not have the flag `g` or `y`: `test` would then
 * remember its position and could refuse a text it has just accepted.
 */
const matches = (pattern: RegExp) => (value: string) => pattern.test(value);
/**
 * Looks for the ordinary space only; a tab passes, and so does an empty text.
 */
const hasNoBlank = (value: string) => !value.includes(" ");
/**
 * Accepts "Anna", but neither "Zoë" nor "Anna Maria", nor an empty text.
 */
const lettersOnly = /^(?!^\s+$)[a-zA-Z]+$/;

/**
 * The validation rules, by the names that forms in the site configuration use, misspelled ones included.
 */
export const namedRules: Readonly<Record<string, NamedRule>> = {
  notEmpty: { message: "NOT_EMPTY", test: (value) => value !== "" },
  email: { message: "NOT_VALID_EMAIL", test: isEmailAddress },
  pass: { message: "PASS_DEFAULT", test: hasNoBlank },
  withoutSpaces: { message: "VALUE_HAVE_SPACES", test: hasNoBlank },
  hasLowercaseChar: { message: "HAS_LOWER_CASE_CHAR", test: matches(/[a-z]/) },
  hasNumericChar: { message: "HAS_NUMERIC_CHAR", test: matches(/[0-9]/) },
  hasUppercaseChar: { message: "HAS_UPPER_CASE_CHAR", test: matches(/[A-Z]/) },
  validCharactersAndSpaces: {
    message: "VALID_CHAR_SPACE",
    test: matches(/^(?!^\s+$)[a-zA-Z ]+$/),
  },
  validCharactersAndNumbers: { message: "VALID_CHAR_NUB", test: matches(/^[a-zA-Z0-9]+$/) },
  validateCNP: { message: "VALIDATE_CNP", test: isCnp },
  isMoreThenUserMinAgeCNP: {
    message: "IS_MORE_THEN_18_CNP",
    // The age is fixed here, unlike in the PESEL rule. A number starting with 5010203 means a
    // birth on 2001-02-03. If no date can be read, `isOfAge` gets `undefined` and the rule fails.
    test: (value) => isOfAge(cnpBirthDay(value), 18),
  },
  validatePESEL: { message: "VALIDATE_PESEL", test: isPesel },
  isMoreThenUserMinAgePESEL: {
    message: "LEGAL_AGE_PESEL",
    // The minimum age is read at each check, not when this module loads. A number starting with
    // 022708 means 2002-07-08, as 20 is added to the month for births from 2000 on.
    test: (value) => isOfAge(peselBirthDay(value), siteMinimumAge()),
  },
  validCharactersAndNumbersAndSpacesAndDots: {
    message: "CHARS_NUBS_SPACES_DOTS",
    test: matches(/^(?=.*[a-zA-Z0-9])[\w. ]+$/),
  },
  validPasswordRo: { message: "PASSWORD_RO", test: matches(/^(?=.*\d)(?=.*[A-Z])(?=.*[\W_]).*$/) },
  validCharactersAndNumbersAndUppercaseAndSpecial: {
    message: "PASSWORD_DUNMOOR",
    test: matches(/^(?=.*[a-z])(?=.*[A-Z])(?=.*\d)(?=.*[@$!%*?&])[A-Za-z\d@$!%*?&]{8,20}$/),
  },
  validFirstAndLastSpace: {
    message: "VALID_FIRST_LAST_SPACE",
    test: (value) => !value.startsWith(" ") && !value.endsWith(" "),
  },
  validPassport: {
    message: "VALID_PASSPORT_LENGTH",
    test: matches(/^(?![A-Za-z]+$)(?!\d+$).{2,25}$/),
  },
  validPasswordSpec: {
    message: "VALID_PASSWORD_SPEC",
    test: matches(/^(?=.*[a-z])(?=.*[A-Z])(?=.*\d)(?!\s).+$/),
  },
  validCharactersOnly: { message: "ONLY_CHAR", test: matches(lettersOnly) },
  validCharactersOnlyOrEmpty: {
    message: "ONLY_CHAR_OR_EMPTY",
    // `lettersOnly` needs at least one letter, so the empty text has to be let through separately.
    test: (value) => value === "" || lettersOnly.test(value),
  },
  validTurkishNIN: { message: "TURKISH_ID_ERROR", test: isTurkishNumber },
  validateEGN: { message: "VALIDATE_EGN", test: isEgn },
  validateCPF: { message: "VALIDATE_CPF", test: isCpf },
  hasOnlyEnglishCaracters: { message: "VALIDATE_EGN", test: matches(/^[a-zA-Z0-9]+$/) },
  validateEnglishAndTurkish: {
    message: "VALID_ENGLISH_TURKISH",
    test: matches(/^(?=.*\d)[a-zA-ZığüşöçİĞÜŞÖÇ\d[\]\\~!@#$%^&()_+={};:<>|./?,\-'"]+$/),
  },
  address: { message: "NOT_VALID_ADDRESS", test: matches(/^[A-Za-z0-9\s(),:;&/\-'.]+$/) },
  validEnglishLellersNumbersAndRareSymbolsRo: {
    message: "HAS_ENGLISH_LELLERS_NUMBERS_AND_RARE_SYMBOLS_RO",
    test: matches(/^[a-zA-Z0-9_-]+$/),
  },
  // Keeps an old oddity: a backslash and the letter "s" pass, too.
  onlyCapitalLetters: { message: "ONLY_CAPITAL_LETTERS", test: matches(/^[A-Z\\s]+$/) },
};
