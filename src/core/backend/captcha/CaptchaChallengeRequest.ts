import { bytesToHex } from "@noble/hashes/utils.js";
import { randomBytes } from "@/core/platform/randomBytes";

/** 3 runs unseen; 2 shows a box that the player has to tick. */
export type RecaptchaChallengeVersion = 2 | 3;

/** How long a challenge may take, in milliseconds. */
const timeouts: Readonly<Record<RecaptchaChallengeVersion, number>> = { 2: 120_000, 3: 45_000 };

interface Challenge {
  /** The action that the token is valid for: the name of a command, or "validate_session". */
  readonly action: string;
  readonly siteKey: string;
  readonly version: RecaptchaChallengeVersion;
  /**
   * The address that the challenge's page gets, since a site key only works on the sites it's registered
   * for.
   */
  readonly origin: URL;
  readonly language: string;
}

/**
 * A CAPTCHA challenge for the player. Its page sends `id` and `nonce` with each event, as a proof that
 * no other page has sent it.
 */
export interface CaptchaChallengeRequest extends Challenge {
  readonly id: string;
  readonly nonce: string;
  readonly timeout: number;
}

export function createChallengeRequest(challenge: Challenge): CaptchaChallengeRequest {
  const nonce = bytesToHex(randomBytes(16));
  const microseconds = Date.now() * 1000;
  return {
    ...challenge,
    id: `${microseconds.toString(16)}-${nonce.slice(0, 24)}`,
    nonce,
    timeout: timeouts[challenge.version],
  };
}
