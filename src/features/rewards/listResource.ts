import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import type { Command, JsonObject } from "@/core/backend/protocol";
import { reuseEqualItems } from "@/core/state/reuseEqualItems";

/**
 * A list of the player's that reloads often. Unchanged items, or an unchanged list, stay the same
 * objects, so nothing re-renders for them.
 */
export function listResource<Item>(
  backend: Backend,
  request: Command | (() => Command),
  /** Throws if an item can't be read. */
  read: (data: JsonObject) => readonly Item[],
): BackendResource<readonly Item[]> {
  const list: BackendResource<readonly Item[]> = new BackendResource<readonly Item[]>(
    backend,
    request,
    ({ data }) => reuseEqualItems(list.value, read(data)),
    [],
  );
  return list;
}

/** Returns the old value if the new one has the same content, so that nothing re-renders. */
export const reuseEqual = <Value>(known: Value | undefined, found: Value): Value =>
  known !== undefined && JSON.stringify(known) === JSON.stringify(found) ? known : found;
