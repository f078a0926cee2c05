import type { Json } from "../backend/protocol";

// What one of the backend's servers sends as true or 7, another one sends as 1 or "7". Whoever reads a
// value of an answer takes it from here. Undefined: it's missing, or of another kind.

type Found = Json | undefined;

/** Short enough to be exact; neither a code such as "0x1f" nor an empty text. */
const numberText = /^[+-]?\d{1,15}(\.\d*)?$/;

export function asBoolean(found: Found): boolean | undefined {
  if (typeof found === "boolean") return found;
  const number = asNumber(found);
  return number === 0 || number === 1 ? number === 1 : undefined;
}

export function asNumber(found: Found): number | undefined {
  if (typeof found === "number") return found;
  return typeof found === "string" && numberText.test(found) ? Number(found) : undefined;
}

/** An id, a code or a count: nothing with a fraction. */
export function asInteger(found: Found): number | undefined {
  const number = asNumber(found);
  return Number.isInteger(number) ? number : undefined;
}

export function asText(found: Found): string | undefined {
  if (typeof found === "string") return found;
  return typeof found === "number" ? String(found) : undefined;
}

/** For what is only shown: where there's no text, there's nothing to show. */
export const toText = (found: Found): string => asText(found) ?? "";

/** For what counts nothing where it's missing. */
export const toNumber = (found: Found): number => asNumber(found) ?? 0;
