import { md5 } from "@noble/hashes/legacy.js";
import { bytesToHex } from "@noble/hashes/utils.js";
import type { Preferences } from "@/core/platform/Preferences";
import { randomBytes } from "@/core/platform/randomBytes";

const key = "session_uid";

/** Returns a random id of this installation, which is created on the first start. */
export function loadOrCreateSessionUid(preferences: Preferences): string {
  const known = preferences.read(key, "");
  if (known) return known;
  const made = bytesToHex(md5(randomBytes(20)));
  preferences.save(key, made);
  return made;
}
