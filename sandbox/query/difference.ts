import type { Json, JsonObject } from "../../src/core/backend/protocol";
import { isJsonObject } from "./conditions";

/**
 * The delta that turns one tree into the other, `undefined` if they're equal. Null removes a key, or all
 * items of a level.
 */
export function difference(before: JsonObject, after: JsonObject): JsonObject | undefined {
  const changes: { [key: string]: Json } = {};
  for (const [key, value] of Object.entries(after)) {
    const old = before[key];
    if (value === old || value === undefined) continue;
    if (isJsonObject(value) && isJsonObject(old)) {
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
 * For the fault "stale_push": an outdated change to something that `changes` has removed, as one field
 * with its path.
 */
export function staleChangeOf(before: JsonObject, changes: JsonObject): JsonObject | undefined {
  for (const [key, change] of Object.entries(changes)) {
    const old = before[key];
    if (!isJsonObject(old)) continue;
    if (change === null) return { [key]: oneFieldOf(old) };
    const stale = isJsonObject(change) && staleChangeOf(old, change);
    if (stale) return { [key]: stale };
  }
  return undefined;
}

function oneFieldOf(tree: JsonObject): JsonObject {
  const entries = Object.entries(tree);
  const inner = entries.find(([, value]) => isJsonObject(value) && !isEmpty(value));
  if (inner) return { [inner[0]]: oneFieldOf(inner[1] as JsonObject) };
  return Object.fromEntries(entries.slice(-1));
}

const isEmpty = (raw: JsonObject) => Object.keys(raw).length === 0;
