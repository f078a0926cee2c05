import { md5 } from "@noble/hashes/legacy.js";
import { bytesToHex, utf8ToBytes } from "@noble/hashes/utils.js";
import { siteConfig } from "@/core/config/siteConfig";
import type { Command } from "./protocol";

/**
 * Hashes the session's id with the partner's mobile key. Proves to the backend that the app has the key,
 * without sending it.
 */
export function computeMHash(sid: string): string {
  const { mobileKey } = siteConfig().partner.useRecaptchaKey;
  return bytesToHex(md5(utf8ToBytes(`SESSION${sid}KEY${mobileKey}`)));
}

export const buildMobileKeyValidation = (sid: string): Command => ({
  command: "validate_recaptcha",
  params: { m_hash: computeMHash(sid) },
  rid: "CAPTCHA",
});
