import type { Decimal } from "decimal.js";
import type { Json, JsonMap } from "../backend/protocol";
import { plainText } from "../formats/plainText";
import { type Amount, readAmount } from "../formats/readAmount";
import { runningPlatform } from "../platform/runningPlatform";
import { isMap } from "./isMap";
import { asFlag, asNumber, asText, asWhole } from "./singleValues";

// The words in which JSON documents from outside are declared. What a document leaves out, or gives as
// null, has its default; what is of another kind makes the document fail. The site's settings have
// `text`, `flag` and `integer` of their own: `settingKinds`.

/** Turns what the document holds at a key path into a value. */
export interface Kind<Value> {
  (found: Json | undefined, path: string): Value;
  /** The key, or path of keys, where it isn't simply our name in snake_case. */
  readonly key?: string;
}

/** Values by our name for them, nested like the document. */
export interface Shape {
  readonly [name: string]: Kind<unknown> | Shape;
}

export type ValueOf<Declared> =
  Declared extends Kind<infer Value>
    ? Value
    : { readonly [Name in keyof Declared]: ValueOf<Declared[Name]> };

type Declared = Kind<unknown> | Shape;

const isMissing = (found: Json | undefined): found is null | undefined =>
  found === undefined || found === null;

const isList = (found: Json): found is readonly Json[] => Array.isArray(found);

/** A kind whose values `take` recognises. */
export const plain =
  <Value extends Json>(what: string, take: (found: Json) => Value | undefined, usual: Value) =>
  (fallback = usual): Kind<Value> =>
  (found, path) => {
    if (isMissing(found)) return fallback;
    const value = take(found);
    if (value === undefined) throw wrongKind(path, what);
    return value;
  };

/** Tells the place, never the value: that may be a key or a token. */
export const wrongKind = (path: string, what: string) =>
  new TypeError(`"${path}" must be ${what}.`);

export const text = plain("a text", asText, "");
export const flag = plain("true or false", asFlag, false);
export const number = plain("a number", asNumber, 0);
export const integer = plain("a whole number", asWhole, 0);

/** What players read. Partners and editors write it as for a web page: the markup goes. */
export const words =
  (fallback?: string): Kind<string> =>
  (found, path) =>
    plainText(text(fallback)(found, path));

/** The most that numbers can be written with. */
const mostDecimals = 100;

/** How many decimals something is shown with. A number that can't be shown so has the usual ones. */
export const decimals =
  <Usual extends number | undefined>(usual: Usual, read = integer): Kind<number | Usual> =>
  (found, path) => {
    const count = read(-1)(found, path);
    return count >= 0 && count <= mostDecimals ? count : usual;
  };

export const map = plain<JsonMap>("an object", (found) => (isMap(found) ? found : undefined), {});

const anyMap = map();
const anyList = plain<readonly Json[]>(
  "a list",
  (found) => (isList(found) ? found : undefined),
  [],
)();

export function decimal(fallback: Amount = 0): Kind<Decimal> {
  return (found, path) => {
    const isAmount = isMissing(found) || typeof found === "number" || typeof found === "string";
    const amount = isAmount ? readAmount(found ?? fallback) : undefined;
    if (!amount) throw wrongKind(path, "a number");
    return amount;
  };
}

/** A list whose members are all of one kind; without one they stay as the document gives them. */
export function list(): Kind<readonly Json[]>;
export function list<Member extends Declared>(member: Member): Kind<readonly ValueOf<Member>[]>;
export function list(member?: Declared): Kind<readonly unknown[]> {
  if (!member) return anyList;
  const read = kindOf(member);
  return (found, path) =>
    anyList(found, path).map((item, index) => {
      if (item === null) throw wrongKind(`${path}.${index}`, "more than null");
      return read(item, `${path}.${index}`);
    });
}

/** Undefined where the document gives nothing. */
export function optional<Value>(kind: Kind<Value>): Kind<Value | undefined> {
  return (found, path) => (isMissing(found) ? undefined : kind(found, path));
}

/** A flag that may be a number: any but 0 says yes. */
export const anyButZero: Kind<boolean> = (found, path) =>
  typeof found === "boolean" ? found : !decimal()(found, path).isZero();

/** The most that an amount may be. 0 is no limit, like nothing. */
export const highest = (): Kind<Decimal | undefined> => (found, path) => {
  const most = decimal()(found, path);
  return most.gt(0) ? most : undefined;
};

/** Without it the document makes no sense. */
export function required<Value>(kind: Kind<Value>): Kind<Value> {
  return (found, path) => {
    if (isMissing(found)) throw wrongKind(path, "there");
    return kind(found, path);
  };
}

/** The running platform's member of an object with one for each; anything else counts as missing. */
export function perPlatform<Member extends Declared>(member: Member): Kind<ValueOf<Member>> {
  const read = kindOf(member);
  return (found, path) =>
    read(isMap(found) ? found[runningPlatform] : undefined, `${path}.${runningPlatform}`);
}

/** Says where a value lies when its name doesn't: a key, keys joined by dots, or "" for the parent. */
export function at<Member extends Declared>(key: string, member: Member): Kind<ValueOf<Member>> {
  const read = kindOf(member);
  const located: Kind<ValueOf<Member>> = (found, path) => read(found, path);
  return Object.assign(located, { key });
}

/** The same for each of these names. */
export function each<Member extends Declared, Name extends string>(
  member: Member,
  ...names: readonly Name[]
): Readonly<Record<Name, Member>> {
  return Object.fromEntries(names.map((name) => [name, member])) as Record<Name, Member>;
}

export function group<Members extends Shape>(shape: Members): Kind<ValueOf<Members>> {
  const members = Object.entries(shape).map(([name, member]) => {
    const read = kindOf(member);
    return { name, read, keys: (read.key ?? snakeCase(name)).split(".").filter(Boolean) };
  });
  return (found, path) => {
    const all = anyMap(found, path);
    const values: Record<string, unknown> = {};
    for (const { name, read, keys } of members) {
      let value: Json | undefined = all;
      let place = path;
      for (const key of keys) {
        value = anyMap(value, place)[key];
        place = place === "" ? key : `${place}.${key}`;
      }
      values[name] = read(value, place);
    }
    return values as ValueOf<Members>;
  };
}

function kindOf<Member extends Declared>(member: Member): Kind<ValueOf<Member>> {
  return (typeof member === "function" ? member : group(member as Shape)) as Kind<ValueOf<Member>>;
}

export function snakeCase(name: string): string {
  return name.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`);
}
