import type { JsonObject } from "../../src/core/backend/protocol";
import type { Item, ItemStore } from "../ItemStore";
import { isJsonObject } from "./conditions";
import { difference } from "./difference";
import { parseQuery } from "./parseQuery";
import { Selection } from "./Selection";

/** One "get": answered once by `read`, or followed by `changes` until `end`. */
export class Query {
  private readonly selections: readonly Selection[];
  private readonly changed = new Set<Item>();
  /** What was read last. */
  tree: JsonObject = {};
  private unwatch: (() => void) | undefined;

  /** `now`: when it's asked, in seconds. */
  constructor(
    readonly store: ItemStore,
    params: JsonObject,
    now: number,
  ) {
    this.selections = parseQuery(params, store.levels, now).map(
      (plans) => new Selection(store, plans),
    );
  }

  read(): JsonObject {
    this.tree = this.selections.map((selection): JsonObject => selection.read()).reduce(join);
    return this.tree;
  }

  follow() {
    this.unwatch = this.store.watch(this.changed);
  }

  /** What differs from the last tree that was read, if anything does. */
  changes(): JsonObject | undefined {
    if (this.changed.size === 0) return undefined;
    let isStale = false;
    for (const selection of this.selections) {
      for (const item of this.changed) isStale = selection.refresh(item) || isStale;
    }
    this.changed.clear();
    if (!isStale) return undefined;
    const before = this.tree;
    return difference(before, this.read());
  }

  end() {
    this.unwatch?.();
  }
}

/** What a tree was joined with last, so that the same two make the very same object again. */
const joins = new WeakMap<
  JsonObject,
  { readonly other: JsonObject; readonly joined: JsonObject }
>();

/** Both trees in one, leaving each as it was. */
function join(one: JsonObject, other: JsonObject): JsonObject {
  const last = joins.get(one);
  if (last?.other === other) return last.joined;
  const joined = { ...one };
  for (const [key, value] of Object.entries(other)) {
    const present = joined[key];
    joined[key] = isJsonObject(present) && isJsonObject(value) ? join(present, value) : value;
  }
  joins.set(one, { other, joined });
  return joined;
}
