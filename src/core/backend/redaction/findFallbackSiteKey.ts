import { isJsonObject } from "../../parsing/isJsonObject";
import type { Json } from "../protocol";
import { isSiteKeyName, isV2SiteKeyName, normalizeLogKey } from "./logKeys";

/**
 * Finds the site key of the visible CAPTCHA anywhere in an answer. Searches the whole value, so only
 * call it for answers that ask for such a challenge, not for every push.
 */
export function findFallbackSiteKey(value: Json | undefined): string | undefined {
  const named =
    findValueByKeyName(value, isV2SiteKeyName) ?? findValueByKeyName(value, isSiteKeyName);
  if (named) return named;
  const bare = isJsonObject(value) ? value.data : value;
  return typeof bare === "string" && /^6[A-Za-z0-9_-]{30,}$/.test(bare) ? bare : undefined;
}

/** The first text under a matching key. An object's own entries come before nested ones. */
export function findValueByKeyName(
  value: Json | undefined,
  isWanted: (normalizedKey: string) => boolean,
): string | undefined {
  const waiting = [value];
  while (waiting.length > 0) {
    const next = waiting.pop();
    if (isJsonObject(next)) {
      for (const [key, raw] of Object.entries(next)) {
        if (typeof raw === "string" && raw && isWanted(normalizeLogKey(key))) return raw;
      }
    }
    if (typeof next === "object" && next !== null) {
      for (const inner of Object.values(next).reverse()) waiting.push(inner);
    }
  }
  return undefined;
}
