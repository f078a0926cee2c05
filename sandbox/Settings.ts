import type { JsonMap } from "../src/core/backend/protocol";
import { isMap } from "./query/conditions";

/** A document that features go by. A test changes it, or `curl`, while the world runs. */
export class Settings {
  private current: JsonMap;

  constructor(
    private readonly initial: JsonMap,
    private readonly onChange = () => {},
  ) {
    this.current = initial;
  }

  get value(): JsonMap {
    return this.current;
  }

  /** Sets what is named, however deep, and leaves the rest; null takes away. */
  change(changes: JsonMap) {
    this.current = merge(this.current, changes);
    this.onChange();
  }

  reset() {
    this.current = this.initial;
    this.onChange();
  }
}

function merge(old: JsonMap, changes: JsonMap): JsonMap {
  const merged = new Map(Object.entries(old));
  for (const [key, change] of Object.entries(changes)) {
    const known = merged.get(key);
    if (change === null) merged.delete(key);
    else merged.set(key, isMap(change) ? merge(isMap(known) ? known : {}, change) : change);
  }
  return Object.fromEntries(merged);
}
