/*
 * Turns the rule entries of a form's field into validators, which check a value and return either
 * nothing or the error to show. For a text, an entry is tried as a password rule, a pattern, a
 * name that contains a parameter and a plain named rule, in this order, and the first that fits
 * decides. Except for the password rule, the result then gets the form's own message if there is
 * one. A validator that compares two fields carries the other field's key and expects that field's
 * value as the second argument of `check`.
 */
import type { Json, JsonObject } from "@/core/backend/protocol";
import { reportError } from "@/core/diagnostics/reportError";
import { isJsonObject } from "../parsing/isJsonObject";
import type { FieldError, FieldValidator, FieldValue } from "./FieldValidator";
import { namedRules } from "./namedRules";

const messageKey = (name: string) => `REGISTRATION.VALIDATORS.${name}`;

/** Parses the validation rules of a form's field. Unknown ones are left out. */
export function parseFieldValidators(
  rules: Json | undefined,
  kind: "text" | "flag" = "text",
): readonly FieldValidator[] {
  if (!Array.isArray(rules)) return [];
  return rules.filter(isJsonObject).flatMap((rule) => {
    // With a pattern of its own, the entry is judged by that pattern alone: "^[0-9]+$" rejects
    // "abcdef" with REGEXP, and the length limits don't apply.
    const isPassword = rule.function === "validatePasswordUA" && typeof rule.regExp !== "string";
    // The password rule has a message for each of its requirements, so `errorText` doesn't apply.
    if (isPassword && kind === "text") return passwordRule(rule);
    const found = kind === "flag" ? parseFlagRule(rule) : parseTextRule(rule);
    return found ? withMessage(found, rule.errorText) : [];
  });
}

/**
 * A flag knows no other rule than "required", and a pattern in the entry is ignored.
 */
const parseFlagRule = ({ function: name }: JsonObject) =>
  name === "required" ? rule("IS_REQUIRED", (value) => value === true) : undefined;

function parseTextRule({ regExp, function: name }: JsonObject): FieldValidator | undefined {
  // A pattern takes precedence over the name: "email" with the pattern "[0-9]" accepts "a1". If
  // the pattern can't be compiled, the name isn't tried instead.
  if (typeof regExp === "string") return parsePattern(regExp);
  if (typeof name !== "string") return undefined;
  const prefix = Object.keys(measures).find((prefix) => name.startsWith(prefix));
  // A fitting prefix settles the matter, even if the rest is unusable: "minLengthx" gives no
  // validator and isn't looked up among the named rules.
  if (prefix) return measures[prefix]?.(name.replaceAll(prefix, ""));
  // Without the check for an own property, a name such as "constructor" would find what every
  // object inherits and pass for a rule.
  const named = Object.hasOwn(namedRules, name) ? namedRules[name] : undefined;
  return named && rule(named.message, (value) => named.test(String(value)));
}

function parsePattern(source: string): FieldValidator | undefined {
  try {
    // Compiled while the form is parsed, so a broken pattern is reported once and not at each
    // check. It has no flags, so `test` keeps no position between calls, and an unanchored pattern
    // may match anywhere in the value.
    const pattern = new RegExp(source);
    return rule("REGEXP", (value) => pattern.test(String(value)));
  } catch (error) {
    reportError(error, "rule of a form");
    return undefined;
  }
}

/** Rules with a parameter in their name, such as "minLength6". The first matching prefix counts. */
const measures: Readonly<Record<string, (rest: string) => FieldValidator | undefined>> = {
  minLength: (rest) => counted("MIN_LENGTH", rest, (value, count) => value.length >= count),
  eqLength: (rest) => counted("EQ_LENGTH", rest, (value, count) => value.length === count),
  startWith: (pattern) =>
    rule("START_WITH", (value) => String(value).startsWith(pattern), { pattern }),
  maxLength: (rest) => counted("MAX_LENGTH", rest, (value, count) => value.length <= count),
  // A value that isn't a whole number fails whatever the limit: "10.5" is rejected by
  // "maxValue1000", and so is an empty text.
  maxValue: (rest) => counted("MAX_VALUE", rest, (value, count) => readWhole(value) <= count),
  minValue: (rest) => counted("MIN_VALUE", rest, (value, count) => readWhole(value) >= count),
  // The linked field has to hold the greater number: 3 beside 5 passes, 5 beside 5 doesn't.
  moreThen_: (key) => linked("MORE_THEN", key, (own, other) => readWhole(own) < readWhole(other)),
  moreOrEqualThen_: (key) =>
    linked("MORE_OR_EQUAL_THEN", key, (own, other) => readWhole(own) <= readWhole(other)),
  equalStringWith_: (key) =>
    linked("VALUE_IS_NOT_EQUAL", key, (own, other) => own !== "" && own === other),
};

export const minLengthValidator = (count: number): FieldValidator =>
  rule("MIN_LENGTH", (value) => String(value).length >= count, { count: String(count) });

/** `NaN` if the text isn't an integer, so that every comparison fails. */
const readWhole = (text: string): number =>
  /^\s*[+-]?\d+\s*$/.test(text) ? Number(text) : Number.NaN;

function counted(message: string, rest: string, test: (value: string, count: number) => boolean) {
  // Read once, when the rule is parsed. "minLength8" gives 8, while a name without a number gives
  // `NaN` and so no validator.
  const count = readWhole(rest);
  if (Number.isNaN(count)) return undefined;
  return rule(message, (value) => test(String(value), count), { count: String(count) });
}

function rule(
  message: string,
  test: (value: string | boolean) => boolean,
  args?: Readonly<Record<string, string>>,
): FieldValidator {
  // The same object serves as the announced demand and as the error, so the two can't differ.
  const demand = { key: messageKey(message), args };
  return { demand, check: (value) => (test(value) ? undefined : demand) };
}

/**
 * Has no `demand`, because the message's argument is the other field's value, which is known only
 * at the time of the check.
 */
const linked = (
  message: string,
  linkedKey: string,
  test: (own: string, other: string) => boolean,
): FieldValidator => ({
  linkedKey,
  check(value, other: FieldValue) {
    // A missing value counts as an empty text. In a comparison of numbers that reads as `NaN`, so
    // 3 beside nothing is an error.
    const linkedValue = String(other ?? "");
    if (test(String(value), linkedValue)) return undefined;
    return { key: messageKey(message), args: { linkedValue } };
  },
});

/**
 * The range а-я covers neither ё nor the Ukrainian letters, so these are listed one by one. A
 * blank isn't among the signs.
 */
const passwordSigns = /^[a-zA-Zа-яА-ЯёЁіІїЇєЄґҐ0-9!@#$%^&*()_\-+=[\]{};:,.<>?/|\\'"`~]+$/;

function passwordRule(entry: JsonObject): FieldValidator {
  // A limit written as a text, such as "8", isn't converted: the usual one applies.
  const number = (raw: Json | undefined, usual: number) => (typeof raw === "number" ? raw : usual);
  const key = (raw: Json | undefined, usual: string) => ({
    key: typeof raw === "string" ? raw : messageKey(usual),
  });
  const shortest = number(entry.minLength, 6);
  const longest = number(entry.maxLength, 50);
  return {
    check(value) {
      const text = String(value);
      // The first unmet requirement decides the message. Both limits are inclusive: by default 6
      // and 50 characters pass, 5 and 51 don't.
      if (text.length < shortest) return key(entry.errorKeyTooShort, "PASSWORD_TOO_SHORT");
      if (text.length > longest) return key(entry.errorKeyTooLong, "PASSWORD_TOO_LONG");
      if (!passwordSigns.test(text)) return key(entry.errorKeyInvalidChar, "PASSWORD_INVALID_CHAR");
      return undefined;
    },
  };
}

/** Replaces the rule's message if the form has its own. */
function withMessage(validator: FieldValidator, key: Json | undefined): FieldValidator {
  if (typeof key !== "string") return validator;
  // Only the key is exchanged. The arguments stay, so the form's own message for "minLength8"
  // still receives the count 8.
  const reword = (error: FieldError | undefined) => error && { ...error, key };
  return {
    ...validator,
    demand: reword(validator.demand),
    check: (value, linked) => reword(validator.check(value, linked)),
  };
}
