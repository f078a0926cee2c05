import type { Json } from "@/core/backend/protocol";
import { log } from "@/core/diagnostics/log";
import { snakeCaseKeys } from "@/core/sport/GameModel";
import { isMap } from "../parsing/isMap";
import { group, type Kind, type Shape, text, type ValueOf, wrongKind } from "../parsing/kinds";

/** One of these words as it stands; anything else is the first. */
export const oneOfWords =
  <Word extends string>(words: readonly [Word, ...Word[]]): Kind<Word> =>
  (found) =>
    words.find((word) => word === found) ?? words[0];

/** A text that editors may have written as a number, such as the id of a game. */
export const cmsText: Kind<string> = (found, path) =>
  text()(typeof found === "number" || typeof found === "boolean" ? String(found) : found, path);

/** An item of the site's editors. Its keys may be in camelCase, which wins, or in snake_case. */
export function cmsItem<Members extends Shape>(shape: Members): Kind<ValueOf<Members>> {
  const read = group(shape);
  return (found, path) => {
    if (!isMap(found)) throw wrongKind(path, "an object");
    const snakes = Object.entries(found).filter(([key]) => key.includes("_"));
    return read(snakeCaseKeys({ ...Object.fromEntries(snakes), ...found }), path);
  };
}

/** A list without what can't be read: editors make mistakes, and one must not cost the rest. */
export const cmsList =
  <Item>(read: Kind<Item>): Kind<readonly Item[]> =>
  (found, path) =>
    (Array.isArray(found) ? (found as readonly Json[]) : []).flatMap((item, index) => {
      try {
        return [read(item, `${path}.${index}`)];
      } catch (error) {
        log("cms", `Skipped an item: ${error}`);
        return [];
      }
    });
