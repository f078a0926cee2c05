import { isMap } from "@/core/backend/isMap";
import type { Json, JsonMap } from "@/core/backend/protocol";

type Tree = { [key: string]: Json | undefined };

/** The keys from the root of the tree to a selection. */
export type PricePath = readonly string[];

const unsafeKeys = new Set(["__proto__", "constructor", "prototype"]);

/** Under these names lie items by their ids. */
const levels = new Set(["sport", "region", "competition", "game", "market", "event"]);

/**
 * Merges what a push changed into the tree, in place: null takes a key away, maps are merged, all
 * else is replaced. Beside a price it writes where the price went. Returns the paths of those that
 * moved. A delta that holds a plain value where the tree holds a map changes nothing and fails.
 */
export function mergeSubscriptionDelta(target: JsonMap, delta: JsonMap): PricePath[] {
  checkFit(target, delta);
  const moved: PricePath[] = [];
  merge(target as Tree, delta, false, [], moved);
  return moved;
}

function checkFit(target: JsonMap, delta: JsonMap) {
  for (const key of Object.keys(delta)) {
    const [known, change] = [target[key], delta[key]];
    if (!isMap(known) || change === null) continue;
    if (!isMap(change)) throw new TypeError(`A push holds no object under "${key}".`);
    checkFit(known, change);
  }
}

function merge(
  target: Tree,
  delta: JsonMap,
  areItems: boolean,
  path: string[],
  moved: PricePath[],
) {
  for (const key of Object.keys(delta)) {
    if (unsafeKeys.has(key)) continue;
    const change = delta[key];
    // A level that has lost its last item is gone.
    if (levels.has(key) && isMap(change)) target[key] ??= {};
    const known = target[key];
    if (change === null) {
      delete target[key];
    } else if (isMap(known) && isMap(change)) {
      path.push(key);
      merge(known as Tree, change, levels.has(key), path, moved);
      path.pop();
    } else if (!areItems || known !== undefined || isWhole(change)) {
      if (key === "price" && known !== undefined) {
        target.status = compare(known, change);
        if (target.status !== 0) moved.push([...path]);
      }
      target[key] = change;
    }
  }
}

/** A new item comes with its id. Whatever else names an unknown one is late news of what has gone. */
const isWhole = (item: Json | undefined) => isMap(item) && item.id !== undefined;

/** A price of 0 is a suspended one: that is no fall. */
function compare(old: Json, next: Json | undefined): 1 | 0 | -1 {
  if (typeof old !== "number" || typeof next !== "number" || next === 0 || next === old) return 0;
  return next > old ? 1 : -1;
}

/**
 * Takes back the marks of the last push. Returns them in the shape of a push, as if the backend had
 * sent that these selections changed.
 */
export function resetPriceChangeStatus(tree: JsonMap, moved: readonly PricePath[]): JsonMap {
  const changed: Tree = {};
  for (const path of moved) {
    let item: Json | undefined = tree;
    for (const key of path) item = isMap(item) ? item[key] : undefined;
    if (!isMap(item)) continue;
    (item as Tree).status = 0;
    let branch = changed;
    for (const key of path) {
      const next = (branch[key] ?? {}) as Tree;
      branch[key] = next;
      branch = next;
    }
  }
  return changed;
}
