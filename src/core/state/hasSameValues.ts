/** Whether two objects with the same keys hold identical values. */
export const hasSameValues = <Value extends object>(one: Value, other: Value): boolean =>
  one === other ||
  (Object.keys(one) as (keyof Value)[]).every((key) => Object.is(one[key], other[key]));
