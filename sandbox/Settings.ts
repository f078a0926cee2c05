import type { JsonObject } from "../src/core/backend/protocol";
import { isJsonObject } from "./query/conditions";

/**
 * Settings in a JSON object, such as the site's configuration. Tests or `curl` can change them while the
 * world runs.
 */
export class Settings {
  private current: JsonObject;

  constructor(
    private readonly initial: JsonObject,
    private readonly onChange = () => {},
  ) {
    this.current = initial;
  }

  get value(): JsonObject {
    return this.current;
  }

  /** Merges deeply: what isn't named stays, and null removes a value. */
  change(changes: JsonObject) {
    this.current = merge(this.current, changes);
    this.onChange();
  }

  reset() {
    this.current = this.initial;
    this.onChange();
  }
}

function merge(old: JsonObject, changes: JsonObject): JsonObject {
  const merged = new Map(Object.entries(old));
  for (const [key, change] of Object.entries(changes)) {
    const known = merged.get(key);
    if (change === null) merged.delete(key);
    else
      merged.set(
        key,
        isJsonObject(change) ? merge(isJsonObject(known) ? known : {}, change) : change,
      );
  }
  return Object.fromEntries(merged);
}
