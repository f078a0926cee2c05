import { authenticateAsync, hasHardwareAsync, isEnrolledAsync } from "expo-local-authentication";

/** "unable": the phone never got to ask. */
export type BiometricAnswer = "recognised" | "refused" | "unable";

interface Question {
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

/** Whether the phone can recognise its owner by face or finger, and knows one. */
export const hasBiometrics = async (): Promise<boolean> =>
  (await hasHardwareAsync()) && (await isEnrolledAsync());

/** Has the phone recognise its owner. */
export async function askForBiometrics(question: Question): Promise<BiometricAnswer> {
  const answer = await authenticateAsync({
    promptMessage: question.reason,
    cancelLabel: question.cancelLabel,
    // The phone's own code opens the phone, not the account.
    disableDeviceFallback: true,
  });
  if (answer.success) return "recognised";
  return refusals.includes(answer.error) ? "refused" : "unable";
}
