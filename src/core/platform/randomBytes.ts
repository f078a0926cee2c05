import { getRandomBytes } from "expo-crypto";

/** Cryptographically secure. */
export const randomBytes = (count: number): Uint8Array => getRandomBytes(count);
