import { isJsonObject } from "../../parsing/isJsonObject";
import type { Json } from "../protocol";
import { isSecretLogKey, isSiteKeyName, normalizeLogKey } from "./logKeys";
import { redactString } from "./redactString";

/** Nesting limit: deeper than any real answer, but no risk of a stack overflow. */
const deepest = 50;

/**
 * Copies a value for a log line. Shows only what is known to be harmless; the rest is replaced by its
 * type.
 */
export function redactForLog(value: Json = null, key = "", depth = 0): Json {
  const name = normalizeLogKey(key);
  if (isSecretLogKey(name)) return "<redacted>";
  if (typeof value === "object" && value !== null && depth > deepest) return "<redacted-depth>";
  if (Array.isArray(value)) return value.map((item) => redactForLog(item, key, depth + 1));
  if (isJsonObject(value)) {
    return Object.fromEntries(
      Object.entries(value).map(([inner, item]) => [inner, redactForLog(item, inner, depth + 1)]),
    );
  }
  if (typeof value === "number") return isSafeLogField(name, value) ? value : "<redacted-number>";
  if (typeof value !== "string" || isSafeLogField(name, value)) return value;
  if (isSiteKeyName(name)) return `<public-site-key length=${value.length}>`;
  const redacted = redactString(value);
  return redacted === value ? `<redacted-string length=${value.length}>` : redacted;
}

/**
 * The few fields that are needed to follow a CAPTCHA check, if their values are of the expected form.
 */
export function isSafeLogField(name: string, value: Json): boolean {
  switch (name) {
    case "code":
    case "errorcode":
      return /^\d{1,3}$/.test(String(value));
    case "rid":
      return /^CAPTCHA(?:_\d{1,12})?$/.test(String(value));
    case "score":
      return typeof value === "number" && value >= 0 && value <= 1;
    case "version":
      return value === 2 || value === 3 || value === "v2" || value === "v3";
    default:
      return false;
  }
}
