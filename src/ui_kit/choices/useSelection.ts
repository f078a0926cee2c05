/*
 * Keeps the choice in one of two states: `selected` for a single item, `selectedSet` for several.
 * `isMultiple` decides which of them `select`, `isSelected` and `reset` work on. A changed
 * `initial` replaces the single choice, while `initialSet` only counts at the first render.
 */
import { useState } from "react";

interface Options<Item> {
  readonly items: readonly Item[];
  readonly initial?: Item | undefined;
  readonly initialSet?: ReadonlySet<Item>;
  /** Allows several selected items. */
  readonly isMultiple?: boolean;
  /**
   * Used for a single choice only; a set looks for the very same item.
   */
  readonly isEqual?: (item: Item, selected: Item) => boolean;
}

/** The state of a list to choose from, with one selected item or several. */
export interface Selection<Item> {
  readonly items: readonly Item[];
  readonly selected: Item | undefined;
  readonly selectedSet: ReadonlySet<Item>;
  readonly isMultiple: boolean;
  /** Whether the player has tapped an item. */
  readonly isTouched: boolean;
  readonly isInitial: boolean;
  /** Whether any item but the first is selected. The first one means "all". */
  readonly canReset: boolean;
  readonly isSelected: (item: Item) => boolean;
  readonly select: (item: Item) => void;
  readonly reset: () => void;
}

export function useSelection<Item>(options: Options<Item>): Selection<Item> {
  const { items, initial, initialSet, isMultiple = false, isEqual = Object.is } = options;
  const [selected, setSelected] = useState(initial);
  const [selectedSet, setSelectedSet] = useState<ReadonlySet<Item>>(initialSet ?? new Set());
  const [given, setGiven] = useState(initial);
  const [isTouched, setTouched] = useState(false);
  // Setting state during the render makes React start over before the old choice is drawn. `given`
  // limits this to real changes of `initial`; without it, each tap would be undone. An object must
  // stay the same one between renders, since an equal copy counts as a change.
  if (!Object.is(given, initial)) {
    setGiven(initial);
    setSelected(initial);
  }

  const matches = (item: Item, other: Item | undefined) =>
    other !== undefined && isEqual(item, other);
  // `delete` returns false if the item wasn't selected, and then it's added. The set is copied
  // because React ignores a state that is still the same object.
  const toggle = (item: Item) => {
    const next = new Set(selectedSet);
    if (!next.delete(item)) next.add(item);
    return next;
  };

  return {
    items,
    selected,
    selectedSet,
    isMultiple,
    isTouched,
    isInitial: selected === initial || (selected !== undefined && matches(selected, initial)),
    canReset: [...selectedSet].some((item) => item !== items[0]),
    isSelected: (item) => (isMultiple ? selectedSet.has(item) : matches(item, selected)),
    select: (item) => {
      setTouched(true);
      if (isMultiple) setSelectedSet(toggle(item));
      else setSelected(item);
    },
    reset: () => {
      // Back to the first item alone, or to an empty set if there are no items. `isTouched` stays
      // true.
      if (isMultiple) setSelectedSet(new Set(items.slice(0, 1)));
      else setSelected(initial);
    },
  };
}
