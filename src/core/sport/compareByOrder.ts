interface Ordered {
  readonly id: number;
  readonly order: number;
}

/** Sorts items by `order`, and those of equal order by id. */
export const compareByOrder = (a: Ordered, b: Ordered) => a.order - b.order || a.id - b.id;
