import { isSameList } from "./isSameList";

/**
 * Structural sharing: items that are equal to known ones stay the same objects, and so does the list if
 * nothing changed. That avoids re-renders.
 */
export function reuseEqualItems<Item>(
  known: readonly Item[],
  found: readonly Item[],
): readonly Item[] {
  const before = new Map(known.map((item) => [JSON.stringify(item), item]));
  const items = found.map((item) => before.get(JSON.stringify(item)) ?? item);
  return isSameList(items, known) ? known : items;
}
