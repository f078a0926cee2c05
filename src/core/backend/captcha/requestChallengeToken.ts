import { log } from "@/core/diagnostics/log";
import { reportError } from "@/core/diagnostics/reportError";
import type { CaptchaChallengeHost } from "./CaptchaChallengeHost";
import { createChallengeRequest, type RecaptchaChallengeVersion } from "./CaptchaChallengeRequest";
import { RecaptchaChallengeException } from "./RecaptchaChallengeException";

export interface ChallengeInputs {
  readonly challengeHost: CaptchaChallengeHost;
  /** Base URL of the challenge's page. `undefined` while it isn't known. */
  readonly originProvider: () => URL | undefined;
  readonly languageProvider: () => string;
}

/** Runs a challenge. Resolves with its token, or `undefined` if it fails for any reason. */
export async function requestChallengeToken(
  { challengeHost, originProvider, languageProvider }: ChallengeInputs,
  action: string,
  siteKey: string,
  version: RecaptchaChallengeVersion,
): Promise<string | undefined> {
  const origin = originProvider();
  if (!siteKey) {
    return giveUp(`Cannot render reCAPTCHA v${version} for action=${action}: site_key is empty.`);
  }
  if (!/^[\w-]+$/.test(siteKey)) {
    return giveUp(
      `Cannot render reCAPTCHA v${version} for action=${action}: site_key format is invalid.`,
    );
  }
  if (!/^[\w/]+$/.test(action)) {
    return giveUp(
      `Cannot execute reCAPTCHA: invalid action received from Corvex (length=${action.length}).`,
    );
  }
  if (!origin) {
    return giveUp(
      `Cannot render reCAPTCHA for action=${action}: CAPTCHA origin is missing or untrusted. HTTPS is required outside local development, and the origin must be allowed for the Corvex site_key.`,
    );
  }
  log("captcha", `Opening reCAPTCHA v${version} for action=${action} on origin=${origin.href}.`);
  const language = languageProvider();
  try {
    return await challengeHost.runChallenge(
      createChallengeRequest({ action, siteKey, version, origin, language }),
    );
  } catch (error) {
    if (error instanceof RecaptchaChallengeException) {
      return giveUp(`Challenge failed for action=${action}: ${error.code}.`);
    }
    reportError(error, "CAPTCHA challenge");
    return undefined;
  }
}

function giveUp(reason: string): undefined {
  log("captcha", reason);
}
