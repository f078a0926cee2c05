import type { Json, JsonObject } from "../../../src/core/backend/protocol";

/**
 * Shared secrets of the app and the service that renders pictures of bets. The app's build settings must
 * have the same.
 */
const addend = 7919n;
const factor = 104_729n;

/** A time in base 36, followed by a copy of up to ten of its characters, from the fifth on. */
const timeKey = /^([0-9a-z]{4}([0-9a-z]{1,10})[0-9a-z]*)\2$/;

/** Whether a request for the picture of this bet was signed with both secrets. */
export function knowsNumbers({ key1, key2 }: JsonObject, { id, outcome }: JsonObject): boolean {
  const [, digits = ""] = timeKey.exec(String(key2)) ?? [];
  const time = [...digits].reduce((sum, digit) => sum * 36n + big(Number.parseInt(digit, 36)), 0n);
  const proof = (time / factor) * big(id) * (big(outcome) + addend);
  return time > 0n && time % factor === 0n && key1 === String(proof);
}

const big = (value: Json | undefined) => BigInt(Math.trunc(Number(value)) || 0);
