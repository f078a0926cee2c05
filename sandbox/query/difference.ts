import type { Json, JsonMap } from "../../src/core/backend/protocol";
import { isMap } from "./conditions";

/** What a push must say to turn one tree into the other: null takes a key away, or a whole level. */
export function difference(before: JsonMap, after: JsonMap): JsonMap | undefined {
  const changes: { [key: string]: Json } = {};
  for (const [key, value] of Object.entries(after)) {
    const old = before[key];
    if (value === old || value === undefined) continue;
    if (isMap(value) && isMap(old)) {
      const inner = isEmpty(value) && !isEmpty(old) ? null : difference(old, value);
      if (inner !== undefined) changes[key] = inner;
    } else if (old === undefined || JSON.stringify(old) !== JSON.stringify(value)) {
      changes[key] = value;
    }
  }
  for (const key of Object.keys(before)) {
    if (after[key] === undefined) changes[key] = null;
  }
  return Object.keys(changes).length > 0 ? changes : undefined;
}

/**
 * What may still arrive of something that these changes took away: one field of its innermost part,
 * and the way there.
 */
export function lateNewsOf(before: JsonMap, changes: JsonMap): JsonMap | undefined {
  for (const [key, change] of Object.entries(changes)) {
    const old = before[key];
    if (!isMap(old)) continue;
    if (change === null) return { [key]: oneFieldOf(old) };
    const news = isMap(change) && lateNewsOf(old, change);
    if (news) return { [key]: news };
  }
  return undefined;
}

function oneFieldOf(tree: JsonMap): JsonMap {
  const entries = Object.entries(tree);
  const inner = entries.find(([, value]) => isMap(value) && !isEmpty(value));
  if (inner) return { [inner[0]]: oneFieldOf(inner[1] as JsonMap) };
  return Object.fromEntries(entries.slice(-1));
}

const isEmpty = (map: JsonMap) => Object.keys(map).length === 0;
