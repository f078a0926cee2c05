import type { Json, JsonObject } from "@/core/backend/protocol";
import { isJsonObject } from "../parsing/isJsonObject";
import { asBoolean, asNumber, asText } from "../parsing/singleValues";

// Readers of single values of the sport tree: a default for what is missing, a refusal for what is
// of another kind. They run for every field of every game: plain and short on purpose.

type RawValue = Json | undefined;

export function readNumber(raw: RawValue, fallback = 0): number {
  if (raw === undefined || raw === null) return fallback;
  return asNumber(raw) ?? refuse("a number", raw);
}

export function readText(raw: RawValue, fallback = ""): string {
  if (raw === undefined || raw === null) return fallback;
  return asText(raw) ?? refuse("a text", raw);
}

export function readBoolean(raw: RawValue): boolean {
  if (raw === undefined || raw === null) return false;
  return asBoolean(raw) ?? refuse("true or false", raw);
}

export function readObject(raw: RawValue): JsonObject {
  if (isJsonObject(raw)) return raw;
  if (raw === undefined || raw === null) return {};
  return refuse("an object", raw);
}

export function readList(raw: RawValue): readonly Json[] {
  if (Array.isArray(raw)) return raw;
  if (raw === undefined || raw === null) return [];
  return refuse("a list", raw);
}

/** Like the reader, but nothing where the tree has nothing. */
export function readOptional<Value>(
  raw: RawValue,
  read: (raw: RawValue) => Value,
): Value | undefined {
  return raw === undefined || raw === null ? undefined : read(raw);
}

function refuse(wanted: string, raw: RawValue): never {
  throw new TypeError(`The sport tree holds ${typeof raw} where ${wanted} belongs.`);
}
