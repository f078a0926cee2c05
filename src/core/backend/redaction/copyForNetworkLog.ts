import { type Json, treeLevels } from "../protocol";
import { isSecretLogKey, normalizeLogKey } from "./logKeys";
import { redactForLog } from "./redactForLog";
import { redactString } from "./redactString";

/** Far deeper than any message goes, and far from the end of the stack. */
const deepest = 50;

/**
 * What everybody may see, with all that lies beneath: games and prices, the partner's rules, and
 * what a command asks for. Whatever isn't named here may tell of the player.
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
  // Messages are full of ids, which are no names.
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
 * A copy of the first so many values of a message, in which a value shows only where it's known to
 * be harmless. What is left out is counted: some messages hold thousands of values, and a slow phone
 * gets dozens of them a second.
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
  // Of a text about the player no word is harmless, not even beside a hidden address.
  return redactForLog(value, key) === value ? value : `<redacted-string length=${value.length}>`;
}
