import type { Backend } from "@/core/backend/Backend";
import { KeptAnswer } from "@/core/backend/KeptAnswer";
import type { Command, JsonMap } from "@/core/backend/protocol";
import { keepKnown } from "@/core/state/keepKnown";

/**
 * A list of the player's that is loaded often. Whatever is as it was stays the very same object, and so
 * does the list: nothing is drawn anew for it.
 */
export function keptList<Item>(
  backend: Backend,
  request: Command | (() => Command),
  /** Fails where one of them can't be read. */
  read: (data: JsonMap) => readonly Item[],
): KeptAnswer<readonly Item[]> {
  const list: KeptAnswer<readonly Item[]> = new KeptAnswer<readonly Item[]>(
    backend,
    request,
    ({ data }) => keepKnown(list.value, read(data)),
    [],
  );
  return list;
}

/** What is as it was stays the very same object. */
export const keepSame = <Value>(known: Value | undefined, found: Value): Value =>
  known !== undefined && JSON.stringify(known) === JSON.stringify(found) ? known : found;
