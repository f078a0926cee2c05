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

/** "unable": the phone never got to ask. */
export type BiometricAnswer = "recognised" | "refused" | "unable";

export interface BiometricQuestion {
  readonly reason: string;
  readonly cancelLabel: string;
}

/** How the phone calls it when it has asked. */
const refusals = [
  "authentication_failed",
  "user_cancel",
  "user_fallback",
  "system_cancel",
  "app_cancel",
  "timeout",
];

/** Whether the phone can recognise its owner by face or finger, safely enough to guard a secret. */
export const hasBiometrics = async (): Promise<boolean> => canUseBiometricAuthentication();

/** Has the phone recognise its owner. */
export async function askForBiometrics(question: BiometricQuestion): Promise<BiometricAnswer> {
  const answer = await authenticateAsync({
    promptMessage: question.reason,
    cancelLabel: question.cancelLabel,
    biometricsSecurityLevel: "strong",
    // The phone's own code opens the phone, not the account.
    disableDeviceFallback: true,
  });
  if (answer.success) return "recognised";
  return refusals.includes(answer.error) ? "refused" : "unable";
}

// Whoever knows the phone's code can teach it their own face. So the phone keeps a secret that only
// those open whom it knew when the secret was saved. What the secret says doesn't matter.

const key = "KNOWN_BIOMETRICS";

const guardedBy = ({ reason }: BiometricQuestion): SecureStoreOptions => ({
  keychainService: "biometrics",
  keychainAccessible: WHEN_UNLOCKED_THIS_DEVICE_ONLY,
  requireAuthentication: true,
  authenticationPrompt: reason,
});

/** Has the phone recognise its owner, and remembers the faces and fingers that it knows by now. */
export async function trustKnownBiometrics(question: BiometricQuestion): Promise<BiometricAnswer> {
  // Android asks before it saves, an iPhone doesn't.
  const answer = runningPlatform === "ios" ? await askForBiometrics(question) : "recognised";
  if (answer !== "recognised") return answer;
  const options = guardedBy(question);
  try {
    await deleteItemAsync(key, options);
    await setItemAsync(key, "known", options);
    return "recognised";
  } catch (error) {
    return readRefusal(error);
  }
}

/** Has the phone recognise its owner. "changed": since they were trusted, it has learnt new ones. */
export async function askForTrustedBiometrics(
  question: BiometricQuestion,
): Promise<BiometricAnswer | "changed"> {
  try {
    return (await getItemAsync(key, guardedBy(question))) === null ? "changed" : "recognised";
  } catch (error) {
    return readRefusal(error);
  }
}

/** The keystore tells in words alone what happened. */
const readRefusal = (error: unknown): BiometricAnswer =>
  /cancel|failed|not allowed|in progress|lockout|timeout/i.test(`${error}`) ? "refused" : "unable";
