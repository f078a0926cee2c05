/*
 * Turns 16 random bytes into a version 4 UUID by overwriting six bits and writing the rest as hex
 * digits.
 */
import { randomBytes } from "./randomBytes";

/** A new random identifier, such as "3f2b8c1e-9d4a-4e7b-8a6c-5d0e1f2a3b4c". */
export function generateUuidV4(): string {
  const bytes = randomBytes(16);
  bytes[6] = (bytes[6]! & 0x0f) | 0x40;
  // Keeps the low six bits and sets the top two to 10: 0xca becomes 0x8a.
  bytes[8] = (bytes[8]! & 0x3f) | 0x80;
  // Without the padding, a byte such as 5 would give one digit and shift the hyphens.
  const digits = Array.from(bytes, (byte) => byte.toString(16).padStart(2, "0")).join("");
  return digits.replace(/^(.{8})(.{4})(.{4})(.{4})/, "$1-$2-$3-$4-");
}
