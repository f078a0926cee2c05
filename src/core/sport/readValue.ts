import type { Json, JsonObject } from "@/core/backend/protocol";
import { isJsonObject } from "../parsing/isJsonObject";
import { asBoolean, asNumber, asText } from "../parsing/singleValues";

// Readers for single values of the sport tree: they return a default for a missing value, and throw at
// one of the wrong type. They run for every field of every game, so keep them short and fast.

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

/** Calls `read`, but returns `undefined` for a missing value. */
export function readOptional<Value>(
  raw: RawValue,
  read: (raw: RawValue) => Value,
): Value | undefined {
  return raw === undefined || raw === null ? undefined : read(raw);
}

function refuse(wanted: string, raw: RawValue): never {
  throw new TypeError(`The sport tree holds ${typeof raw} where ${wanted} belongs.`);
}
