interface Ordered {
  readonly id: number;
  readonly order: number;
}

/** The order of every level. It ends with the id: objects have their keys in an order of their own. */
export const compareByOrder = (a: Ordered, b: Ordered) => a.order - b.order || a.id - b.id;
