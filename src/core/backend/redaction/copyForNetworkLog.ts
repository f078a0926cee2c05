import type { Json } from "../protocol";
import { isSecretKey } from "./isSecretKey";
import { redactString } from "./redactString";

/** Far deeper than any message goes, and far from the end of the stack. */
const deepest = 50;

/**
 * A copy without secrets of the first so many values of a message. What is left out is counted:
 * some messages hold thousands of values, and a slow phone gets dozens of them a second.
 */
export function copyForNetworkLog(
  message: unknown,
  mostValues: number,
  isSecret: (key: string) => boolean = isSecretKey,
): Json {
  let left = mostValues;

  function copy(value: unknown, depth: number): Json {
    left -= 1;
    if (typeof value === "string") return redactString(value);
    if (typeof value !== "object" || value === null) return value as Json;
    if (depth === deepest) return "…";
    return Array.isArray(value)
      ? copyList(value, depth)
      : copyMap(value as Record<string, unknown>, depth);
  }

  function copyList(list: readonly unknown[], depth: number): Json {
    const copied: Json[] = [];
    for (const item of list) {
      if (left <= 0) return [...copied, `… ${list.length - copied.length} more`];
      copied.push(copy(item, depth + 1));
    }
    return copied;
  }

  function copyMap(map: Readonly<Record<string, unknown>>, depth: number): Json {
    const copied: Record<string, Json> = {};
    const keys = Object.keys(map);
    let index = 0;
    for (const key of keys) {
      if (left <= 0) return { ...copied, "…": `${keys.length - index} more` };
      if (isSecret(key)) copied[key] = "<redacted>";
      else if (key !== "__proto__") copied[key] = copy(map[key], depth + 1);
      index += 1;
    }
    return copied;
  }

  return copy(message, 0);
}
