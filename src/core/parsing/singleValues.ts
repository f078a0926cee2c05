import type { Json } from "../backend/protocol";

// Lenient reading of single values: what one of the backend's servers sends as true or 7, another sends
// as 1 or "7". `undefined` if the value is missing or of another type.

type RawValue = Json | undefined;

/** A decimal number short enough to be exact. Excludes codes such as "0x1f" and an empty text. */
const numberText = /^[+-]?\d{1,15}(\.\d*)?$/;

export function asBoolean(raw: RawValue): boolean | undefined {
  if (typeof raw === "boolean") return raw;
  const number = asNumber(raw);
  return number === 0 || number === 1 ? number === 1 : undefined;
}

export function asNumber(raw: RawValue): number | undefined {
  if (typeof raw === "number") return raw;
  return typeof raw === "string" && numberText.test(raw) ? Number(raw) : undefined;
}

/** An id, a code or a count: nothing with a fraction. */
export function asInteger(raw: RawValue): number | undefined {
  const number = asNumber(raw);
  return Number.isInteger(number) ? number : undefined;
}

export function asText(raw: RawValue): string | undefined {
  if (typeof raw === "string") return raw;
  return typeof raw === "number" ? String(raw) : undefined;
}

/** For texts that are only displayed: empty if missing. */
export const toText = (raw: RawValue): string => asText(raw) ?? "";

/** For numbers that count as 0 if they're missing. */
export const toNumber = (raw: RawValue): number => asNumber(raw) ?? 0;
