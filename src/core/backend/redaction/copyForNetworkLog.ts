import { type Json, treeLevels } from "../protocol";
import { isSecretLogKey, normalizeLogKey } from "./logKeys";
import { redactForLog } from "./redactForLog";
import { redactString } from "./redactString";

/** Nesting limit: deeper than any real message, but no risk of a stack overflow. */
const deepest = 50;

/**
 * Keys whose values are harmless, including all that is nested in them: games and prices, the partner's
 * rules, and what a command requests. Anything else may be about the player.
 */
const publicNames = new Set([
  ...treeLevels,
  ...["command", "source", "what", "subid", "subids", "partnerconfig", "lang", "language", "page"],
  ...["price", "coeficient", "sportid", "competitionid", "gameid", "matchid", "marketid"],
  ...["eventid", "selectionid"],
]);

type Openness = "secret" | "public" | "unknown";

const known = new Map<string, Openness>();
const maxKnown = 1000;

function opennessOf(key: string): Openness {
  // Numeric keys are ids of items. There are too many to cache, and they say nothing about the value.
  if (Number(key) >= 0) return "unknown";
  let openness = known.get(key);
  if (openness === undefined) {
    const name = normalizeLogKey(key);
    openness = isSecretLogKey(name) ? "secret" : publicNames.has(name) ? "public" : "unknown";
    if (known.size === maxKnown) known.clear();
    known.set(key, openness);
  }
  return openness;
}

/**
 * Copies at most `maxValues` values of a message, and redacts all that aren't known to be harmless. Only
 * counts the rest: some messages hold thousands of values, and dozens arrive per second, also on slow
 * phones.
 */
export function copyForNetworkLog(message: unknown, maxValues: number): Json {
  let left = maxValues;

  function copy(value: unknown, key: string, isPublic: boolean, depth: number): Json {
    left -= 1;
    if (typeof value !== "object" || value === null) return copyPlain(value as Json, key, isPublic);
    if (depth === deepest) return "…";
    return Array.isArray(value)
      ? copyList(value, key, isPublic, depth)
      : copyObject(value as Record<string, unknown>, isPublic, depth);
  }

  function copyList(list: readonly unknown[], key: string, isPublic: boolean, depth: number): Json {
    const copied: Json[] = [];
    for (const item of list) {
      if (left <= 0) return [...copied, `… ${list.length - copied.length} more`];
      copied.push(copy(item, key, isPublic, depth + 1));
    }
    return copied;
  }

  function copyObject(
    map: Readonly<Record<string, unknown>>,
    isPublic: boolean,
    depth: number,
  ): Json {
    const copied: Record<string, Json> = {};
    const keys = Object.keys(map);
    let index = 0;
    for (const key of keys) {
      if (left <= 0) return { ...copied, "…": `${keys.length - index} more` };
      const openness = opennessOf(key);
      if (openness === "secret") copied[key] = "<redacted>";
      else if (key !== "__proto__") {
        copied[key] = copy(map[key], key, isPublic || openness === "public", depth + 1);
      }
      index += 1;
    }
    return copied;
  }

  return copy(message, "", false, 0);
}

function copyPlain(value: Json, key: string, isPublic: boolean): Json {
  if (typeof value !== "string") return isPublic ? value : redactForLog(value, key);
  if (isPublic) return redactString(value);
  // Hide the whole text, not just an e-mail address in it: any other word may be about the player, too.
  return redactForLog(value, key) === value ? value : `<redacted-string length=${value.length}>`;
}
