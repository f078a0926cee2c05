import type { JsonMap } from "../backend/protocol";
import { reportError } from "../diagnostics/reportError";
import { group, type Kind, type Shape, type ValueOf } from "./kinds";

// For documents that the player can't do without: one value of a wrong kind must not cost the rest.

/** The value, or nothing when it's of a wrong kind, which is reported. */
export function tryToRead<Value>(read: () => Value, where: string): Value | undefined {
  try {
    return read();
  } catch (error) {
    reportError(error, where);
    return undefined;
  }
}

/** Each value by itself: one of a wrong kind has its default, the others stand. */
export function readEach<Members extends Shape>(
  shape: Members,
  found: JsonMap,
  where: string,
): ValueOf<Members> {
  const values = Object.entries(shape).map(([name, member]) => {
    const read = group({ [name]: member });
    return tryToRead(() => read(found, where), where) ?? read({}, where);
  });
  return Object.assign({}, ...values);
}

/** A list without the members that are of a wrong kind. */
export const listOfReadable =
  <Value>(read: Kind<readonly Value[]>): Kind<readonly Value[]> =>
  (found, path) =>
    Array.isArray(found)
      ? found.flatMap((member) => tryToRead(() => read([member], path), path) ?? [])
      : read(found, path);
