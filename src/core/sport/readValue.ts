import { isMap } from "@/core/backend/isMap";
import type { Json, JsonMap } from "@/core/backend/protocol";

// Readers of single values of the sport tree: a default for what is missing, a refusal for what is
// of another kind. They run for every field of every game: plain and short on purpose.

type Found = Json | undefined;

export function readNumber(found: Found, fallback = 0): number {
  if (typeof found === "number") return found;
  if (found === undefined || found === null) return fallback;
  // One backend's 7 is another one's "7".
  if (typeof found === "string" && found.trim() !== "" && Number.isFinite(Number(found))) {
    return Number(found);
  }
  throw wrong("a number", found);
}

export function readText(found: Found, fallback = ""): string {
  if (typeof found === "string") return found;
  if (found === undefined || found === null) return fallback;
  // A team may be called 1860.
  if (typeof found === "number") return String(found);
  throw wrong("a text", found);
}

export function readFlag(found: Found): boolean {
  if (typeof found === "boolean") return found;
  if (found === undefined || found === null) return false;
  throw wrong("true or false", found);
}

export function readMap(found: Found): JsonMap {
  if (isMap(found)) return found;
  if (found === undefined || found === null) return {};
  throw wrong("an object", found);
}

export function readList(found: Found): readonly Json[] {
  if (Array.isArray(found)) return found;
  if (found === undefined || found === null) return [];
  throw wrong("a list", found);
}

/** Like the reader, but nothing where the tree has nothing. */
export function readOptional<Value>(
  found: Found,
  read: (found: Found) => Value,
): Value | undefined {
  return found === undefined || found === null ? undefined : read(found);
}

const wrong = (wanted: string, found: Found) =>
  new TypeError(`The sport tree holds ${typeof found} where ${wanted} belongs.`);
