import type { Json, JsonMap } from "../../src/core/backend/protocol";
import { isMap } from "./conditions";

/** What a push must say to turn one tree into the other: null takes a key away. */
export function difference(before: JsonMap, after: JsonMap): JsonMap | undefined {
  const changes: { [key: string]: Json } = {};
  for (const [key, value] of Object.entries(after)) {
    const old = before[key];
    if (value === old || value === undefined) continue;
    if (isMap(value) && isMap(old)) {
      const inner = difference(old, value);
      if (inner) changes[key] = inner;
    } else if (old === undefined || JSON.stringify(old) !== JSON.stringify(value)) {
      changes[key] = value;
    }
  }
  for (const key of Object.keys(before)) {
    if (after[key] === undefined) changes[key] = null;
  }
  return Object.keys(changes).length > 0 ? changes : undefined;
}
