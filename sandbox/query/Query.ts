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
  /** What was read last. */
  tree: JsonMap = {};
  private unwatch: (() => void) | undefined;
  /** The second in which time was last looked at. */
  private second = 0;

  constructor(
    readonly store: ItemStore,
    params: JsonMap,
    private readonly seconds: () => number,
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
    const isLater = this.isTimed && this.second !== this.seconds();
    if (!isLater && this.changed.size === 0) return undefined;
    this.second = this.seconds();
    let isStale = false;
    for (const selection of this.selections) {
      for (const item of this.changed) isStale = selection.refresh(item) || isStale;
      if (isLater) isStale = selection.refreshByTime() || isStale;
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
const joins = new WeakMap<JsonMap, { readonly other: JsonMap; readonly joined: JsonMap }>();

/** Both trees in one, leaving each as it was. */
function join(one: JsonMap, other: JsonMap): JsonMap {
  const last = joins.get(one);
  if (last?.other === other) return last.joined;
  const joined = { ...one };
  for (const [key, value] of Object.entries(other)) {
    const present = joined[key];
    joined[key] = isMap(present) && isMap(value) ? join(present, value) : value;
  }
  joins.set(one, { other, joined });
  return joined;
}
