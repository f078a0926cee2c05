import { buildSettings } from "@/core/config/buildSettings";

/**
 * Authenticates us to the image service: numbers calculated from the bet, the time and a shared secret.
 */
export function buildShareImageKeys(dudId: number, outcome: number, seconds: number) {
  const { keyAddend, keyFactor } = buildSettings.shareImages;
  const time = (BigInt(seconds) * BigInt(keyFactor)).toString(36);
  return {
    key1: String(BigInt(seconds) * BigInt(dudId) * (BigInt(outcome) + BigInt(keyAddend))),
    key2: time + time.slice(4, 14),
  };
}

export type ShareImageKeys = ReturnType<typeof buildShareImageKeys>;
