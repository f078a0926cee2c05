import type { Json } from "@/core/backend/protocol";
import { log } from "@/core/diagnostics/log";
import { snakeCaseKeys } from "@/core/sport/GameModel";
import { isJsonObject } from "../parsing/isJsonObject";
import { type Infer, object, type Schema, type Shape, schemaError, text } from "../parsing/schemas";

/** One of these words as it stands; anything else is the first. */
export const oneOfWords =
  <Word extends string>(words: readonly [Word, ...Word[]]): Schema<Word> =>
  (found) =>
    words.find((word) => word === found) ?? words[0];

/** A text that editors may have written as a number, such as the id of a game. */
export const cmsText: Schema<string> = (found, path) =>
  text()(typeof found === "number" || typeof found === "boolean" ? String(found) : found, path);

/** An item of the site's editors. Its keys may be in camelCase, which wins, or in snake_case. */
export function cmsItem<Members extends Shape>(shape: Members): Schema<Infer<Members>> {
  const read = object(shape);
  return (found, path) => {
    if (!isJsonObject(found)) throw schemaError(path, "an object");
    const snakes = Object.entries(found).filter(([key]) => key.includes("_"));
    return read(snakeCaseKeys({ ...Object.fromEntries(snakes), ...found }), path);
  };
}

/** A list without what can't be read: editors make mistakes, and one must not cost the rest. */
export const cmsList =
  <Item>(read: Schema<Item>): Schema<readonly Item[]> =>
  (found, path) =>
    (Array.isArray(found) ? (found as readonly Json[]) : []).flatMap((item, index) => {
      try {
        return [read(item, `${path}.${index}`)];
      } catch (error) {
        log("cms", `Skipped an item: ${error}`);
        return [];
      }
    });
