import { buildSettings } from "@/core/config/buildSettings";

/**
 * What proves to the service that draws bets that one of its partners asks: numbers made of the
 * bet, the time in seconds and what only the two know.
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
