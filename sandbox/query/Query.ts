import type { JsonMap } from "../../src/core/backend/protocol";
import type { Item, ItemStore } from "../ItemStore";
import { isMap } from "./conditions";
import { difference } from "./difference";
import { dependsOnTime, parseQuery } from "./parseQuery";
import { Selection } from "./Selection";

/** One "get": answered once by `read`, or followed by `changes` until `end`. */
export class Query {
  private readonly selections: readonly Selection[];
  private readonly changed = new Set<Item>();
  private readonly isTimed: boolean;
  private tree: JsonMap = {};
  private unwatch: (() => void) | undefined;

  constructor(
    readonly store: ItemStore,
    params: JsonMap,
    seconds: () => number,
  ) {
    this.isTimed = dependsOnTime(params.where);
    this.selections = parseQuery(params, store.levels).map(
      (plans) => new Selection(store, plans, seconds),
    );
  }

  read(): JsonMap {
    this.tree = this.selections.map((selection): JsonMap => selection.read()).reduce(join);
    return this.tree;
  }

  follow() {
    this.unwatch = this.store.watch(this.changed);
  }

  /** What differs from the last tree that was read, if anything does. */
  changes(): JsonMap | undefined {
    if (!this.isTimed && this.changed.size === 0) return undefined;
    let isStale = false;
    for (const selection of this.selections) {
      for (const item of this.changed) isStale = selection.refresh(item) || isStale;
      if (this.isTimed) isStale = selection.refreshByTime() || isStale;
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

/** Both trees in one, leaving each as it was. */
function join(one: JsonMap, other: JsonMap): JsonMap {
  const joined = { ...one };
  for (const [key, value] of Object.entries(other)) {
    const present = joined[key];
    joined[key] = isMap(present) && isMap(value) ? join(present, value) : value;
  }
  return joined;
}
