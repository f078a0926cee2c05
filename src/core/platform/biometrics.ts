import { authenticateAsync } from "expo-local-authentication";
import {
  canUseBiometricAuthentication,
  deleteItemAsync,
  getItemAsync,
  type SecureStoreOptions,
  setItemAsync,
  WHEN_UNLOCKED_THIS_DEVICE_ONLY,
} from "expo-secure-store";
import { runningPlatform } from "./runningPlatform";

/** "unable": the phone couldn't even ask. */
export type BiometricAnswer = "recognised" | "refused" | "unable";

export interface BiometricPrompt {
  readonly reason: string;
  readonly cancelLabel: string;
}

/** Error codes of a failed or cancelled check. Any other means that the phone couldn't ask. */
const refusals = [
  "authentication_failed",
  "user_cancel",
  "user_fallback",
  "system_cancel",
  "app_cancel",
  "timeout",
];

/** Whether the phone has biometrics strong enough to protect a secret. */
export const hasBiometrics = async (): Promise<boolean> => canUseBiometricAuthentication();

/** Asks for a face or fingerprint. */
export async function askForBiometrics(prompt: BiometricPrompt): Promise<BiometricAnswer> {
  const answer = await authenticateAsync({
    promptMessage: prompt.reason,
    cancelLabel: prompt.cancelLabel,
    biometricsSecurityLevel: "strong",
    // No fallback to the phone's passcode: that unlocks the phone, but must not open the account.
    disableDeviceFallback: true,
  });
  if (answer.success) return "recognised";
  return refusals.includes(answer.error) ? "refused" : "unable";
}

// Whoever knows the phone's passcode can enrol their own face. So we store an item in the keystore,
// protected by the biometrics enrolled at that time: the system deletes it when they change. Its value
// doesn't matter.

const key = "KNOWN_BIOMETRICS";

const guardedBy = ({ reason }: BiometricPrompt): SecureStoreOptions => ({
  keychainService: "biometrics",
  keychainAccessible: WHEN_UNLOCKED_THIS_DEVICE_ONLY,
  requireAuthentication: true,
  authenticationPrompt: reason,
});

/** Asks for a face or fingerprint, and trusts all that are enrolled now. */
export async function trustKnownBiometrics(prompt: BiometricPrompt): Promise<BiometricAnswer> {
  // Android asks when the item is saved, iPhones don't.
  const answer = runningPlatform === "ios" ? await askForBiometrics(prompt) : "recognised";
  if (answer !== "recognised") return answer;
  const options = guardedBy(prompt);
  try {
    await deleteItemAsync(key, options);
    await setItemAsync(key, "known", options);
    return "recognised";
  } catch (error) {
    return readRefusal(error);
  }
}

/** Asks for a trusted face or fingerprint. "changed": others have been enrolled since. */
export async function askForTrustedBiometrics(
  prompt: BiometricPrompt,
): Promise<BiometricAnswer | "changed"> {
  try {
    return (await getItemAsync(key, guardedBy(prompt))) === null ? "changed" : "recognised";
  } catch (error) {
    return readRefusal(error);
  }
}

/** The keystore's errors have no codes, only texts. */
const readRefusal = (error: unknown): BiometricAnswer =>
  /cancel|failed|not allowed|in progress|lockout|timeout/i.test(`${error}`) ? "refused" : "unable";
