import { Decimal } from "decimal.js";
import type { JsonObject } from "../backend/protocol";
import { reportError } from "../diagnostics/reportError";
import { decimal, type Infer, jsonObject, object, type Schema, type Shape } from "./schemas";

// Lenient parsing, for JSON that the app can't do without, such as the player's profile: an invalid
// value gets a default or is left out, and the rest is still read.

/** Returns `undefined` and reports the error if reading fails. */
export function tryToRead<Value>(read: () => Value, where: string): Value | undefined {
  try {
    return read();
  } catch (error) {
    reportError(error, where);
    return undefined;
  }
}

const readObject = jsonObject();
const readDecimal = decimal();

/**
 * A player's money. An amount that can't be read becomes NaN, since 0 would be wrong: players see "---",
 * and payments aren't checked against it.
 */
export const money: Schema<Decimal> = (raw, path) =>
  tryToRead(() => readDecimal(raw, path), path) ?? new Decimal(Number.NaN);

/** An object whose members are read one by one: an invalid one gets its default, the others stay. */
export function lenientObject<Members extends Shape>(shape: Members): Schema<Infer<Members>> {
  const members = Object.entries(shape).map(([name, member]) => object({ [name]: member }));
  return (raw, path) => {
    const all = readObject(raw, path);
    const values = members.map((read) => tryToRead(() => read(all, path), path) ?? read({}, path));
    return Object.assign({}, ...values);
  };
}

/** Reads an object with `lenientObject` right away, for a shape that is used only once. */
export const readLenient = <Members extends Shape>(
  shape: Members,
  raw: JsonObject,
  where: string,
): Infer<Members> => lenientObject(shape)(raw, where);

/**
 * Skips items that can't be read, and reports the first error. Throws if none can be read: an empty list
 * would look as if there were no items.
 */
export function mapLenient<Item, Value>(
  items: readonly Item[],
  read: (item: Item) => Value,
  where: string,
): readonly Value[] {
  const errors: unknown[] = [];
  const values = items.flatMap((item) => {
    try {
      return [read(item)];
    } catch (error) {
      errors.push(error);
      return [];
    }
  });
  if (errors.length > 0 && values.length === 0) throw errors[0];
  if (errors.length > 0) reportError(errors[0], where);
  return values;
}

/** `mapLenient` as a schema: a list that skips invalid items. */
export const lenientList =
  <Value>(read: Schema<readonly Value[]>): Schema<readonly Value[]> =>
  (raw, path) =>
    Array.isArray(raw)
      ? mapLenient(raw, (member) => read([member], path), path).flat()
      : read(raw, path);
