interface Ordered {
  readonly id: number;
  readonly order: number;
}

/** Sorts the items of any level. Ties go by id, since the order of an object's keys is no use. */
export const compareByOrder = (a: Ordered, b: Ordered) => a.order - b.order || a.id - b.id;
