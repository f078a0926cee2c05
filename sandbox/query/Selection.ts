import type { Json } from "../../src/core/backend/protocol";
import type { Item, ItemStore } from "../ItemStore";
import type { LevelPlan } from "./parseQuery";

/** A part of an answer under construction. */
export interface Tree {
  [key: string]: Json;
}

/**
 * The part of a store that one plan selects. The result for each record, and for each item above, is
 * cached until `refresh` names it. What hasn't changed is then the same object in the next tree, and
 * costs nothing to read or compare.
 */
export class Selection {
  private readonly kept = new Map<Item, Tree | undefined>();
  private readonly left: number[];
  private readonly deepest: number;
  /**
   * Whether a limit applies across records. An item's result then depends on the items before it, and
   * can't be cached above the records.
   */
  private readonly isLimited: boolean;

  constructor(
    private readonly store: ItemStore,
    private readonly plans: readonly LevelPlan[],
  ) {
    this.left = plans.map((plan) => plan.limit);
    this.deepest = plans.findLastIndex((plan) => plan.show || plan.isRequired);
    this.isLimited = this.left.slice(0, store.recordLevel + 1).some(Number.isFinite);
  }

  /** Drops what is cached for a changed item. Returns false if the change can't affect the tree. */
  refresh(item: Item): boolean {
    const before = this.kept.get(item);
    this.kept.delete(item);
    const matters = item.level < this.store.recordLevel || before || this.readItem(item);
    if (!matters) return false;
    for (let above = item.parent; above; above = above.parent) this.kept.delete(above);
    return true;
  }

  read(): Tree {
    if (this.isLimited) {
      for (const item of this.kept.keys()) {
        if (item.level < this.store.recordLevel) this.kept.delete(item);
      }
    }
    const tree: Tree = {};
    this.openChildren(tree, 0);
    this.resetLimits(0);
    for (const item of this.store.roots.values()) this.add(item, tree);
    return tree;
  }

  private add(item: Item, tree: Tree): boolean {
    if (this.left[item.level]! <= 0) return false;
    if (item.level > this.store.recordLevel) {
      if (!this.build(item, tree)) return false;
    } else {
      const given = this.readItem(item);
      if (!given) return false;
      for (const [name, value] of Object.entries(given)) {
        if (typeof value === "number") tree[name] = (tree[name] as number) + value;
        else Object.assign(tree[name] as Tree, value);
      }
    }
    this.left[item.level]!--;
    return true;
  }

  private readItem(item: Item): Tree | undefined {
    if (this.kept.has(item)) return this.kept.get(item);
    const tree: Tree = {};
    this.openChildren(tree, item.level);
    if (item.level === this.store.recordLevel) this.resetLimits(item.level + 1);
    const given = this.build(item, tree) ? tree : undefined;
    if (this.store.holds(item)) this.kept.set(item, given);
    return given;
  }

  private build(item: Item, tree: Tree): boolean {
    const { name, show, test } = this.plans[item.level]!;
    if (test && !test(item.fields)) return false;
    const isShown = show !== undefined && show !== "count";
    const own: Tree = isShown ? pick(item, show) : tree;
    if (item.level < this.deepest) {
      if (isShown) this.openChildren(own, item.level + 1);
      let hasMatch = false;
      for (const child of item.children.values()) hasMatch = this.add(child, own) || hasMatch;
      if (!hasMatch && this.plans[item.level + 1]!.isRequired) return false;
    }
    if (isShown) (tree[name] as Tree)[item.id] = own;
    else if (show === "count") (tree[name] as number)++;
    return true;
  }

  /**
   * Adds the next shown level, even if it stays empty: an item without children has an empty object
   * there.
   */
  private openChildren(tree: Tree, from: number) {
    for (let level = from; level < this.plans.length; level++) {
      const { name, show } = this.plans[level]!;
      if (show) {
        tree[name] = show === "count" ? 0 : {};
        if (show !== "count") return;
      }
    }
  }

  /**
   * Resets the limits of this level and all deeper ones. A limit on the records or above them counts
   * across the whole answer; a deeper one counts anew in each record: "10 games, and 3 markets of each".
   */
  private resetLimits(from: number) {
    for (let level = from; level < this.plans.length; level++) {
      this.left[level] = this.plans[level]!.limit;
    }
  }
}

function pick(item: Item, names: readonly string[] | "all"): Tree {
  const picked: Tree = {};
  for (const name of names === "all" ? Object.keys(item.fields) : names) {
    const value = Object.hasOwn(item.fields, name) ? item.fields[name] : undefined;
    if (value !== undefined) picked[name] = value;
  }
  return picked;
}
