/**
 * Structural sharing: returns `next`, but with all equal parts taken from `previous`, so that components
 * can compare by `===`. Only for plain data.
 */
export function reuseEqualDeep<Value>(previous: unknown, next: Value): Value {
  if (previous === next || !isObject(previous) || !isObject(next)) return next;
  if (Array.isArray(previous) !== Array.isArray(next)) return next;
  const keys = Object.keys(next);
  let isEqual = keys.length === Object.keys(previous).length;
  const kept = (Array.isArray(next) ? [] : {}) as Record<string, unknown>;
  for (const key of keys) {
    kept[key] = reuseEqualDeep(previous[key], next[key]);
    isEqual &&= kept[key] === previous[key];
  }
  return (isEqual ? previous : kept) as Value;
}

const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === "object" && value !== null;
