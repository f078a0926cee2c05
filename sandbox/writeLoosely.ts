import type { Json, JsonObject } from "../src/core/backend/protocol";

const isId = /(^|_)ids?$|Ids?$|^uid$/;

/** Rewrites an answer as some backends send it: booleans as 0 and 1, ids as texts. */
export const writeLoosely = (text: string): string => {
  try {
    return JSON.stringify(loosen(JSON.parse(text), ""));
  } catch {
    return text; // a page, not JSON
  }
};

function loosen(value: Json, key: string): Json {
  if (typeof value === "boolean") return value ? 1 : 0;
  if (typeof value === "number") return isId.test(key) ? String(value) : value;
  if (typeof value !== "object" || value === null) return value;
  if (Array.isArray(value)) return value.map((one) => loosen(one, key));
  const entries = Object.entries(value as JsonObject).map(([name, one = null]) => [
    name,
    // Booleans in "result" aren't converted: a number there is an error code.
    name === "result" && typeof one === "boolean" ? one : loosen(one, name),
  ]);
  return Object.fromEntries(entries);
}
