import type { Json, JsonObject } from "@/core/backend/protocol";
import { isJsonObject } from "../parsing/isJsonObject";
import { asBoolean, asNumber, asText } from "../parsing/singleValues";

// Readers of single values of the sport tree: a default for what is missing, a refusal for what is
// of another kind. They run for every field of every game: plain and short on purpose.

type Found = Json | undefined;

export function readNumber(found: Found, fallback = 0): number {
  if (found === undefined || found === null) return fallback;
  return asNumber(found) ?? refuse("a number", found);
}

export function readText(found: Found, fallback = ""): string {
  if (found === undefined || found === null) return fallback;
  return asText(found) ?? refuse("a text", found);
}

export function readBoolean(found: Found): boolean {
  if (found === undefined || found === null) return false;
  return asBoolean(found) ?? refuse("true or false", found);
}

export function readObject(found: Found): JsonObject {
  if (isJsonObject(found)) return found;
  if (found === undefined || found === null) return {};
  return refuse("an object", found);
}

export function readList(found: Found): readonly Json[] {
  if (Array.isArray(found)) return found;
  if (found === undefined || found === null) return [];
  return refuse("a list", found);
}

/** Like the reader, but nothing where the tree has nothing. */
export function readOptional<Value>(
  found: Found,
  read: (found: Found) => Value,
): Value | undefined {
  return found === undefined || found === null ? undefined : read(found);
}

function refuse(wanted: string, found: Found): never {
  throw new TypeError(`The sport tree holds ${typeof found} where ${wanted} belongs.`);
}
