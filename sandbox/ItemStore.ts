import type { Json, JsonObject } from "../src/core/backend/protocol";

export interface Item {
  readonly id: number;
  /** Index into the store's levels. */
  readonly level: number;
  readonly parent: Item | undefined;
  readonly fields: JsonObject;
  readonly children: ReadonlyMap<number, Item>;
}

type Writable<T> = { -readonly [key in keyof T]: T[key] };

const noChildren: ReadonlyMap<number, Item> = new Map();

/**
 * The data behind one source of "get": a tree of items in fixed levels.
 *
 * The items of one level are the records, such as the games of the sports. A change at or below a record
 * marks the whole record as changed, and subscriptions read only changed records again.
 */
export class ItemStore {
  readonly roots: ReadonlyMap<number, Item> = new Map();
  readonly recordLevel: number;
  private readonly watchers = new Set<Set<Item>>();

  constructor(
    readonly levels: readonly string[],
    recordLevel = levels[0],
  ) {
    this.recordLevel = levels.indexOf(recordLevel ?? "");
  }

  add(fields: JsonObject & { readonly id: number }, parent?: Item): Item {
    const level = parent ? parent.level + 1 : 0;
    const children = level + 1 < this.levels.length ? new Map() : noChildren;
    const item: Item = { id: fields.id, level, parent, fields, children };
    this.siblings(item).set(item.id, item);
    this.note(item);
    return item;
  }

  /** Sets some fields; `undefined` removes one. Equal values cause no push. */
  change(item: Item, fields: JsonObject) {
    if (Object.entries(fields).every(([name, value]) => isSame(item.fields[name], value))) return;
    (item as Writable<Item>).fields = { ...item.fields, ...fields };
    this.note(item);
  }

  remove(item: Item) {
    this.siblings(item).delete(item.id);
    this.note(item);
  }

  holds(item: Item): boolean {
    return this.siblings(item).get(item.id) === item;
  }

  /**
   * Adds to the set every record that changes from now on, and every changed item above the records.
   * Returns a disposer.
   */
  watch(changed: Set<Item>): () => void {
    this.watchers.add(changed);
    return () => this.watchers.delete(changed);
  }

  private siblings(item: Item) {
    return (item.parent?.children ?? this.roots) as Map<number, Item>;
  }

  private note(item: Item) {
    let noted = item;
    while (noted.level > this.recordLevel && noted.parent) noted = noted.parent;
    for (const changed of this.watchers) changed.add(noted);
  }
}

function isSame(one: Json | undefined, other: Json | undefined): boolean {
  if (one === other) return true;
  return typeof one === "object" && JSON.stringify(one) === JSON.stringify(other);
}
