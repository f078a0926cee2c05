import type { JsonObject } from "../../src/core/backend/protocol";
import type { Item, ItemStore } from "../ItemStore";
import { isJsonObject } from "./conditions";
import { difference } from "./difference";
import { parseQuery } from "./parseQuery";
import { Selection } from "./Selection";

/** One "get" request: `read` answers it once; after `follow`, `changes` returns deltas until `end`. */
export class Query {
  private readonly selections: readonly Selection[];
  private readonly changed = new Set<Item>();
  /** The data of the last answer, from which `changes` returns the differences. */
  tree: JsonObject = {};
  private unwatch: (() => void) | undefined;

  /** `now`: time of the request in seconds, for conditions with "@now". */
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

  /** Reads again, and returns the difference to the last tree; `undefined` if there is none. */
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

/** Memoises `join`: the same two trees give the same object, which `difference` then skips. */
const joins = new WeakMap<
  JsonObject,
  { readonly other: JsonObject; readonly joined: JsonObject }
>();

/** Deep merge; changes neither tree. */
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
