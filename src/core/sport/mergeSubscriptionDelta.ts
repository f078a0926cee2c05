import type { Json, JsonObject } from "@/core/backend/protocol";
import { isJsonObject } from "../parsing/isJsonObject";
import { asNumber } from "../parsing/singleValues";

type Tree = { [key: string]: Json | undefined };

/**
 * A selection whose price changed, and the keys that lead to it in the tree. Its `status` holds the
 * direction.
 */
export interface MovedPrice {
  readonly selection: { status?: Json };
  readonly path: readonly string[];
}

const unsafeKeys = new Set(["__proto__", "constructor", "prototype"]);

/** Levels of the tree: objects with items by id. */
const levels = new Set(["sport", "region", "competition", "game", "market", "event"]);

/**
 * Merges a push into the tree, in place: null deletes a key, objects are merged, all else is replaced.
 * Marks each selection whose price changed with the direction, and returns those. Throws, and changes
 * nothing, if the delta has a plain value where the tree has an object.
 */
export function mergeSubscriptionDelta(target: JsonObject, delta: JsonObject): MovedPrice[] {
  checkFit(target, delta);
  const moved: MovedPrice[] = [];
  merge(target as Tree, delta, false, [], moved);
  return moved;
}

/** Clears the price directions of an earlier push. */
export function resetPriceChangeStatus(moved: readonly MovedPrice[]) {
  for (const { selection } of moved) selection.status = 0;
}

function checkFit(target: JsonObject, delta: JsonObject) {
  for (const key of Object.keys(delta)) {
    const [known, change] = [target[key], delta[key]];
    if (!isJsonObject(known) || change === null) continue;
    if (!isJsonObject(change)) throw new TypeError(`A push holds no object under "${key}".`);
    checkFit(known, change);
  }
}

function merge(
  target: Tree,
  delta: JsonObject,
  areItems: boolean,
  path: string[],
  moved: MovedPrice[],
) {
  for (const key of Object.keys(delta)) {
    if (unsafeKeys.has(key)) continue;
    const change = delta[key];
    const isLevel = levels.has(key);
    // A level without items may be missing from the tree: create it first.
    if (isLevel && isJsonObject(change)) target[key] ??= {};
    const known = target[key];
    if (change === null) {
      delete target[key];
    } else if (isJsonObject(known) && isJsonObject(change)) {
      path.push(key);
      merge(known as Tree, change, isLevel, path, moved);
      path.pop();
    } else if (!areItems || known !== undefined || isWhole(change)) {
      if (key === "price" && known !== undefined) {
        target.status = compare(known, change);
        if (target.status !== 0) moved.push({ selection: target, path: [...path] });
      }
      target[key] = change;
    }
  }
}

/** A new item always has its id. One without is a late update of an item that was removed. */
const isWhole = (item: Json | undefined) => isJsonObject(item) && item.id !== undefined;

/**
 * The direction of a price change. A price of 0 means that the selection is suspended, which is no fall.
 */
function compare(old: Json, next: Json | undefined): 1 | 0 | -1 {
  const [before, now] = [asNumber(old), asNumber(next)];
  if (before === undefined || !now || now === before) return 0;
  return now > before ? 1 : -1;
}
