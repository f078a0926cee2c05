import type { Decimal } from "decimal.js";
import type { Json, JsonObject } from "../backend/protocol";
import { plainText } from "../formats/plainText";
import { type Amount, readAmount } from "../formats/readAmount";
import { runningPlatform } from "../platform/runningPlatform";
import { isJsonObject } from "./isJsonObject";
import { asBoolean, asInteger, asNumber, asText } from "./singleValues";

// The words in which JSON documents from outside are declared. What a document leaves out, or gives as
// null, has its default; what is of another kind makes the document fail. The site's settings have
// `text`, `boolean` and `integer` of their own: `settingSchemas`.

/** Turns what the document holds at a key path into a value. */
export interface Schema<Value> {
  (raw: Json | undefined, path: string): Value;
  /** The key, or path of keys, where it isn't simply our name in snake_case. */
  readonly key?: string;
}

/** Values by our name for them, nested like the document. */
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

/** A kind whose values `take` recognises. */
export const plain =
  <Value extends Json>(what: string, take: (raw: Json) => Value | undefined, usual: Value) =>
  (fallback = usual): Schema<Value> =>
  (raw, path) => {
    if (isMissing(raw)) return fallback;
    const value = take(raw);
    if (value === undefined) throw schemaError(path, what);
    return value;
  };

/** Tells the place, never the value: that may be a key or a token. */
export const schemaError = (path: string, what: string) =>
  new TypeError(`"${path}" must be ${what}.`);

export const text = plain("a text", asText, "");
export const boolean = plain("true or false", asBoolean, false);
export const number = plain("a number", asNumber, 0);
export const integer = plain("a whole number", asInteger, 0);

/** What players read. Partners and editors write it as for a web page: the markup goes. */
export const strippedText =
  (fallback?: string): Schema<string> =>
  (raw, path) =>
    plainText(text(fallback)(raw, path));

/** The most that numbers can be written with. */
const maxDecimals = 100;

/** How many decimals something is shown with. A number that can't be shown so has the usual ones. */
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

/** A list whose members are all of one kind; without one they stay as the document gives them. */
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

/** Undefined where the document gives nothing. */
export function optional<Value>(schema: Schema<Value>): Schema<Value | undefined> {
  return (raw, path) => (isMissing(raw) ? undefined : schema(raw, path));
}

/** A flag that may be a number: any but 0 says yes. */
export const anyButZero: Schema<boolean> = (raw, path) =>
  typeof raw === "boolean" ? raw : !decimal()(raw, path).isZero();

/** The most that an amount may be. 0 is no limit, like nothing. */
export const highest = (): Schema<Decimal | undefined> => (raw, path) => {
  const max = decimal()(raw, path);
  return max.gt(0) ? max : undefined;
};

/** Without it the document makes no sense. */
export function required<Value>(schema: Schema<Value>): Schema<Value> {
  return (raw, path) => {
    if (isMissing(raw)) throw schemaError(path, "there");
    return schema(raw, path);
  };
}

/** The running platform's member of an object with one for each; anything else counts as missing. */
export function perPlatform<Member extends Declared>(member: Member): Schema<Infer<Member>> {
  const read = schemaOf(member);
  return (raw, path) =>
    read(isJsonObject(raw) ? raw[runningPlatform] : undefined, `${path}.${runningPlatform}`);
}

/** Says where a value lies when its name doesn't: a key, keys joined by dots, or "" for the parent. */
export function at<Member extends Declared>(key: string, member: Member): Schema<Infer<Member>> {
  const read = schemaOf(member);
  const located: Schema<Infer<Member>> = (raw, path) => read(raw, path);
  return Object.assign(located, { key });
}

/** The same for each of these names. */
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
