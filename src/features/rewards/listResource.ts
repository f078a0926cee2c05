import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import type { Command, JsonObject } from "@/core/backend/protocol";
import { reuseEqualItems } from "@/core/state/reuseEqualItems";

/**
 * A list of the player's that is loaded often. Whatever is as it was stays the very same object, and so
 * does the list: nothing is drawn anew for it.
 */
export function listResource<Item>(
  backend: Backend,
  request: Command | (() => Command),
  /** Fails where one of them can't be read. */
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

/** What is as it was stays the very same object. */
export const reuseEqual = <Value>(known: Value | undefined, found: Value): Value =>
  known !== undefined && JSON.stringify(known) === JSON.stringify(found) ? known : found;
