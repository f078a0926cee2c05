/*
 * Judges one rule against one value at a time and compares the outcome with a short expected word.
 * A helper parses the rule, applies the validator that comes out and cuts the error's key down to
 * its last part, so that the tables stay readable. Further tables add the value of a linked field,
 * or set the clock for a rule that depends on the current day.
 */
import { expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { takeErrors } from "~tests/reportedErrors";
import { parseFieldValidators } from "./parseFieldValidators";

/** The last part of the message's key, or "ok". */
function judge(rule: JsonObject | string, value: string | boolean, linked?: string): string {
  const entry = typeof rule === "string" ? { function: rule } : rule;
  // The type of the value picks the kind of field, so "required" is no rule for the text "x" but
  // judges `true` and `false`.
  const [validator] = parseFieldValidators([entry], typeof value === "string" ? "text" : "flag");
  // The parser leaves out what it can't use, such as "minLengthx", whose rest isn't a number.
  if (!validator) return "no rule";
  // "REGISTRATION.VALIDATORS.MIN_LENGTH" becomes "MIN_LENGTH", and a form's own "OWN.TEXT" becomes
  // "TEXT".
  return validator.check(value, linked)?.key.split(".").at(-1) ?? "ok";
}

test.each<[JsonObject | string, string | boolean, string]>([
  ["minLength8", "12345678", "ok"],
  ["minLength8", "1234567", "MIN_LENGTH"],
  ["minLengthx", "1", "no rule"],
  ["maxValue1000", "1001", "MAX_VALUE"],
  ["maxValue1000", "10.5", "MAX_VALUE"],
  ["minValue5", "-5", "MIN_VALUE"],
  ["startWith07", "0712", "ok"],
  [{ function: "maxValue1", errorText: "OWN.TEXT" }, "2", "TEXT"],
  [{ function: "email", regExp: "[0-9]" }, "a1", "ok"],
  [{ regExp: "^[0-9]+$" }, "a1", "REGEXP"],
  ["required", "x", "no rule"],
  ["required", true, "ok"],
  ["required", false, "IS_REQUIRED"],
  ["constructor", "x", "no rule"],
  ["email", "a.b+c@t-online.de", "ok"],
  ["email", "a@b", "NOT_VALID_EMAIL"],
  ["validPassport", "A1", "ok"],
  ["validPassport", "123456", "VALID_PASSPORT_LENGTH"],
  ["onlyCapitalLetters", "ABs", "ok"],
  ["validateCNP", "1800101221144", "ok"],
  ["validateCNP", "1800101221145", "VALIDATE_CNP"],
  ["validatePESEL", "44051401359", "ok"],
  ["validatePESEL", "44051401358", "VALIDATE_PESEL"],
  ["validateCPF", "529.982.247-25", "ok"],
  ["validateCPF", "529.982.247-26", "VALIDATE_CPF"],
  ["validateCPF", "111.111.111-11", "VALIDATE_CPF"],
  ["validateEGN", "7523169263", "ok"],
  ["validateEGN", "7513169263", "VALIDATE_EGN"],
  ["validTurkishNIN", "10000000146", "ok"],
  ["validTurkishNIN", "10000000147", "TURKISH_ID_ERROR"],
  ["validatePasswordUA", "12345", "PASSWORD_TOO_SHORT"],
  ["validatePasswordUA", "1".repeat(51), "PASSWORD_TOO_LONG"],
  ["validatePasswordUA", "with blank", "PASSWORD_INVALID_CHAR"],
  ["validatePasswordUA", "Їжак-2026", "ok"],
  [{ function: "validatePasswordUA", regExp: "^[0-9]+$" }, "abcdef", "REGEXP"],
])("%j judges %j: %s", (rule, value, verdict) => {
  expect(judge(rule, value)).toBe(verdict);
});

test.each([
  ["moreThen_salary_max", "3", "5", "ok"],
  ["moreThen_salary_max", "5", "5", "MORE_THEN"],
  ["moreThen_salary_max", "3", undefined, "MORE_THEN"],
  ["moreOrEqualThen_salary_max", "5", "5", "ok"],
  ["equalStringWith_email", "", "", "VALUE_IS_NOT_EQUAL"],
  ["equalStringWith_email", "a", "a", "ok"],
])("%s judges %s beside %s: %s", (rule, value, linked, verdict) => {
  expect(judge(rule, value, linked)).toBe(verdict);
});

test.each([
  ["2026-03-14", "ok"],
  ["2026-03-13", "IS_MORE_THEN_18_CNP"],
])("on %s somebody born on 14 March 2008 is of age: %s", (day, verdict) => {
  // A date and time without a zone is read as local time, so noon falls on the intended day
  // wherever the test runs.
  vi.setSystemTime(new Date(`${day}T12:00:00`));
  expect(judge("isMoreThenUserMinAgeCNP", "5080314123456")).toBe(verdict);
});

test("an invalid pattern is reported and left out", () => {
  expect(judge({ regExp: "(" }, "x")).toBe("no rule");
  // The report comes from parsing the rule, since no validator is left that could check "x".
  expect(takeErrors()).toHaveLength(1);
});
