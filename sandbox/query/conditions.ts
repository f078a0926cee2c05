/*
 * Turns the JSON conditions of a query into predicates over an item's fields. `compileCondition`
 * handles the entries by field name and hands each operand object to `compileComparison`, which
 * looks up its operators and calls back for fields nested in the value. The shape of operands is
 * checked while compiling, so a malformed condition throws a `Refusal` before an item is tested.
 */
import type { Condition, Json, JsonObject } from "../../src/core/backend/protocol";
import { sayIn } from "../features/content/languages";
import { fromGerman } from "../german/toGerman";
import { codes, Refusal } from "../Refusal";

/** Whether an item meets a condition. */
export type Test = (fields: JsonObject) => boolean;

type Compare = (value: Json | undefined) => boolean;

const comparisons: { readonly [operator: string]: (operand: Json, now: number) => Compare } = {
  "@in": (operand) => {
    // Clients may filter by a name that they were shown in German: the English values with this
    // translation match, too.
    const heard = readList(operand).filter((one) => typeof one === "string");
    const wanted = new Set([...readList(operand), ...heard.flatMap(fromGerman)]);
    return (value) => value !== undefined && wanted.has(value);
  },
  "@nin": (operand) => {
    const unwanted = new Set(readList(operand));
    return (value) => value === undefined || !unwanted.has(value);
  },
  "@ne": (operand) => (value) => value !== operand,
  "@gt": (operand) => compareNumbers(operand, (value, bound) => value > bound),
  "@gte": (operand) => compareNumbers(operand, (value, bound) => value >= bound),
  "@lt": (operand) => compareNumbers(operand, (value, bound) => value < bound),
  "@lte": (operand) => compareNumbers(operand, (value, bound) => value <= bound),
  "@like": (operand) => {
    const texts = Object.entries(readObject(operand)).map(([language, text]) => {
      if (typeof text !== "string") throw new Refusal(codes.querySyntax);
      return { say: sayIn(language), part: plain(text) };
    });
    // One matching language is enough, and an operand without entries matches nothing.
    return (value) =>
      typeof value === "string" && texts.some(({ say, part }) => plain(say(value)).includes(part));
  },
  "@now": (operand, now) => {
    const compare = compileComparison(readObject(operand), now);
    return (value) => typeof value === "number" && compare(value - now);
  },
};

/**
 * All entries of a condition must hold. "@limit" is no condition, and read by the caller. "@now" is the
 * time of the request in seconds: it doesn't advance while a subscription lasts.
 */
export function compileCondition(condition: Condition, now: number): Test {
  const tests = Object.entries(readObject(condition)).flatMap(([name, operand]): Test[] => {
    if (name === "@limit" || operand === undefined) return [];
    if (name === "@and" || name === "@or") {
      const parts = readList(operand).map((part) => compileCondition(readObject(part), now));
      return name === "@and" ? parts : [(fields) => parts.some((test) => test(fields))];
    }
    // Must come after the known keys: whatever still starts with "@" would otherwise be taken for
    // a field name.
    if (name.startsWith("@")) throw new Refusal(codes.querySyntax);
    if (Array.isArray(operand)) throw new Refusal(codes.querySyntax);
    const compare: Compare = isJsonObject(operand)
      ? compileComparison(operand, now)
      : (value) => value === operand;
    // Without `hasOwn`, a name such as "constructor" would find an inherited value. A missing
    // field reaches the comparison as undefined, which differs from null.
    return [(fields) => compare(Object.hasOwn(fields, name) ? fields[name] : undefined)];
  });
  return (fields) => tests.every((test) => test(fields));
}

/** All operators must hold. A key without "@" is a field within the value. */
function compileComparison(operators: JsonObject, now: number): Compare {
  const compares = Object.entries(operators).map(([operator, operand]): Compare => {
    if (!operator.startsWith("@")) {
      const test = compileCondition({ [operator]: operand }, now);
      return (value) => isJsonObject(value) && test(value);
    }
    if (!Object.hasOwn(comparisons, operator)) throw new Refusal(codes.querySyntax);
    return comparisons[operator]!(operand ?? null, now);
  });
  return (value) => compares.every((compare) => compare(value));
}

function compareNumbers(operand: Json, holds: (value: number, bound: number) => boolean): Compare {
  if (typeof operand !== "number") throw new Refusal(codes.querySyntax);
  return (value) => typeof value === "number" && holds(value, operand);
}

/** Removes letter case and accents for the search. */
function plain(text: string) {
  // NFD splits "É" into "E" and a combining mark, which the pattern then removes, leaving "e".
  return text.normalize("NFD").replace(/\p{M}/gu, "").toLowerCase();
}

export function isJsonObject(value: unknown): value is JsonObject {
  return typeof value === "object" && value !== null && !Array.isArray(value);
}

export function readObject(value: unknown): JsonObject {
  if (!isJsonObject(value)) throw new Refusal(codes.querySyntax);
  return value;
}

function readList(value: Json): readonly Json[] {
  if (!Array.isArray(value)) throw new Refusal(codes.querySyntax);
  return value;
}
