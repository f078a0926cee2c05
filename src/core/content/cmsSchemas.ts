import type { Json } from "@/core/backend/protocol";
import { log } from "@/core/diagnostics/log";
import { snakeCaseKeys } from "@/core/sport/GameModel";
import { isJsonObject } from "../parsing/isJsonObject";
import { type Infer, object, type Schema, type Shape, schemaError, text } from "../parsing/schemas";

/** Accepts one of these words. Anything else becomes the first one. */
export const oneOfWords =
  <Word extends string>(words: readonly [Word, ...Word[]]): Schema<Word> =>
  (raw) =>
    words.find((word) => word === raw) ?? words[0];

/** A text that editors may have written as a number, such as the id of a game. */
export const cmsText: Schema<string> = (raw, path) =>
  text()(typeof raw === "number" || typeof raw === "boolean" ? String(raw) : raw, path);

/** An item from the CMS. Its keys may be in camelCase, which wins, or in snake_case. */
export function cmsItem<Members extends Shape>(shape: Members): Schema<Infer<Members>> {
  const read = object(shape);
  return (raw, path) => {
    if (!isJsonObject(raw)) throw schemaError(path, "an object");
    const snakes = Object.entries(raw).filter(([key]) => key.includes("_"));
    return read(snakeCaseKeys({ ...Object.fromEntries(snakes), ...raw }), path);
  };
}

/**
 * A list from the CMS. Skips invalid items, so that one mistake of an editor doesn't hide the others.
 */
export const cmsList =
  <Item>(read: Schema<Item>): Schema<readonly Item[]> =>
  (raw, path) =>
    (Array.isArray(raw) ? (raw as readonly Json[]) : []).flatMap((item, index) => {
      try {
        return [read(item, `${path}.${index}`)];
      } catch (error) {
        log("cms", `Skipped an item: ${error}`);
        return [];
      }
    });
