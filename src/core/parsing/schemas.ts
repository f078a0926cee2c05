import type { Decimal } from "decimal.js";
import type { Json, JsonObject } from "../backend/protocol";
import { plainText } from "../formats/plainText";
import { type Amount, readAmount } from "../formats/readAmount";
import { runningPlatform } from "../platform/runningPlatform";
import { isJsonObject } from "./isJsonObject";
import { asBoolean, asInteger, asNumber, asText } from "./singleValues";

// Schemas for JSON from outside, which parse and check it. A value that is missing or null gets its
// default; one of another type throws, so that nothing is read. The site's settings have their own
// `text`, `boolean` and `integer` in `settingSchemas`.

/** Parses a value. `path` is the value's place in the JSON, for error messages. */
export interface Schema<Value> {
  (raw: Json | undefined, path: string): Value;
  /**
   * The value's key in the JSON, or a path of keys. Unset if the key is simply our name in snake_case.
   */
  readonly key?: string;
}

/** The schemas of an object's members, by our names for them. */
export interface Shape {
  readonly [name: string]: Schema<unknown> | Shape;
}

export type Infer<Declared> =
  Declared extends Schema<infer Value>
    ? Value
    : { readonly [Name in keyof Declared]: Infer<Declared[Name]> };

type Declared = Schema<unknown> | Shape;

const isMissing = (raw: Json | undefined): raw is null | undefined =>
  raw === undefined || raw === null;

const isList = (raw: Json): raw is readonly Json[] => Array.isArray(raw);

/** Makes a schema from a function that returns `undefined` for values of another type. */
export const plain =
  <Value extends Json>(what: string, take: (raw: Json) => Value | undefined, usual: Value) =>
  (fallback = usual): Schema<Value> =>
  (raw, path) => {
    if (isMissing(raw)) return fallback;
    const value = take(raw);
    if (value === undefined) throw schemaError(path, what);
    return value;
  };

/** Names the path, never the value: that may be a key or a token. */
export const schemaError = (path: string, what: string) =>
  new TypeError(`"${path}" must be ${what}.`);

export const text = plain("a text", asText, "");
export const boolean = plain("true or false", asBoolean, false);
export const number = plain("a number", asNumber, 0);
export const integer = plain("a whole number", asInteger, 0);

/** A text for players, without markup: partners and editors may write HTML. */
export const strippedText =
  (fallback?: string): Schema<string> =>
  (raw, path) =>
    plainText(text(fallback)(raw, path));

/** The most that a number's `toFixed` takes. */
const maxDecimals = 100;

/** A number of decimals. Falls back to `usual` if `toFixed` wouldn't take it. */
export const decimals =
  <Usual extends number | undefined>(usual: Usual, read = integer): Schema<number | Usual> =>
  (raw, path) => {
    const count = read(-1)(raw, path);
    return count >= 0 && count <= maxDecimals ? count : usual;
  };

export const jsonObject = plain<JsonObject>(
  "an object",
  (raw) => (isJsonObject(raw) ? raw : undefined),
  {},
);

const anyObject = jsonObject();
const anyList = plain<readonly Json[]>("a list", (raw) => (isList(raw) ? raw : undefined), [])();

export function decimal(fallback: Amount = 0): Schema<Decimal> {
  return (raw, path) => {
    const isAmount = isMissing(raw) || typeof raw === "number" || typeof raw === "string";
    const amount = isAmount ? readAmount(raw ?? fallback) : undefined;
    if (!amount) throw schemaError(path, "a number");
    return amount;
  };
}

/** A list whose items all have this schema. Without one, they stay raw JSON. */
export function list(): Schema<readonly Json[]>;
export function list<Member extends Declared>(member: Member): Schema<readonly Infer<Member>[]>;
export function list(member?: Declared): Schema<readonly unknown[]> {
  if (!member) return anyList;
  const read = schemaOf(member);
  return (raw, path) =>
    anyList(raw, path).map((item, index) => {
      if (item === null) throw schemaError(`${path}.${index}`, "more than null");
      return read(item, `${path}.${index}`);
    });
}

/** `undefined` instead of a default when the value is missing. */
export function optional<Value>(schema: Schema<Value>): Schema<Value | undefined> {
  return (raw, path) => (isMissing(raw) ? undefined : schema(raw, path));
}

/** A boolean that may come as a number: all but 0 are true. */
export const anyButZero: Schema<boolean> = (raw, path) =>
  typeof raw === "boolean" ? raw : !decimal()(raw, path).isZero();

/** An upper limit. Both 0 and a missing value mean no limit. */
export const highest = (): Schema<Decimal | undefined> => (raw, path) => {
  const max = decimal()(raw, path);
  return max.gt(0) ? max : undefined;
};

/** Fails when the value is missing. */
export function required<Value>(schema: Schema<Value>): Schema<Value> {
  return (raw, path) => {
    if (isMissing(raw)) throw schemaError(path, "there");
    return schema(raw, path);
  };
}

/**
 * For an object with a member per platform: reads that of the running one. Anything else counts as
 * missing.
 */
export function perPlatform<Member extends Declared>(member: Member): Schema<Infer<Member>> {
  const read = schemaOf(member);
  return (raw, path) =>
    read(isJsonObject(raw) ? raw[runningPlatform] : undefined, `${path}.${runningPlatform}`);
}

/**
 * Reads a member from another key than its name in snake_case: one key, several joined by dots, or ""
 * for the parent itself.
 */
export function at<Member extends Declared>(key: string, member: Member): Schema<Infer<Member>> {
  const read = schemaOf(member);
  const located: Schema<Infer<Member>> = (raw, path) => read(raw, path);
  return Object.assign(located, { key });
}

/** Members of the same schema, one for each name. */
export function each<Member extends Declared, Name extends string>(
  member: Member,
  ...names: readonly Name[]
): Readonly<Record<Name, Member>> {
  return Object.fromEntries(names.map((name) => [name, member])) as Record<Name, Member>;
}

export function object<Members extends Shape>(shape: Members): Schema<Infer<Members>> {
  const members = Object.entries(shape).map(([name, member]) => {
    const read = schemaOf(member);
    return { name, read, keys: (read.key ?? snakeCase(name)).split(".").filter(Boolean) };
  });
  return (raw, path) => {
    const all = anyObject(raw, path);
    const values: Record<string, unknown> = {};
    for (const { name, read, keys } of members) {
      let value: Json | undefined = all;
      let place = path;
      for (const key of keys) {
        value = anyObject(value, place)[key];
        place = place === "" ? key : `${place}.${key}`;
      }
      values[name] = read(value, place);
    }
    return values as Infer<Members>;
  };
}

function schemaOf<Member extends Declared>(member: Member): Schema<Infer<Member>> {
  return (typeof member === "function" ? member : object(member as Shape)) as Schema<Infer<Member>>;
}

export function snakeCase(name: string): string {
  return name.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`);
}
