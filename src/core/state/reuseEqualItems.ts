import { isSameList } from "./isSameList";

/** Whatever is as it was stays the very same object, and so does the list: nothing is drawn anew for it. */
export function reuseEqualItems<Item>(
  known: readonly Item[],
  found: readonly Item[],
): readonly Item[] {
  const before = new Map(known.map((item) => [JSON.stringify(item), item]));
  const items = found.map((item) => before.get(JSON.stringify(item)) ?? item);
  return isSameList(items, known) ? known : items;
}
