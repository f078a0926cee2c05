/*
 * Plays a short click in one of two strengths, each with its own constant for Android and iOS.
 * Callers don't wait for it.
 */
import {
  AndroidHaptics,
  ImpactFeedbackStyle,
  impactAsync,
  performAndroidHapticsAsync,
} from "expo-haptics";
import { log } from "@/core/diagnostics/log";
import { runningPlatform } from "./runningPlatform";

const clicks = {
  light: { android: AndroidHaptics.Virtual_Key, ios: ImpactFeedbackStyle.Light },
  medium: { android: AndroidHaptics.Context_Click, ios: ImpactFeedbackStyle.Medium },
} as const;

/** Haptic feedback, unless it's switched off on the phone. */
export function hapticClick(strength: keyof typeof clicks) {
  const { android, ios } = clicks[strength];
  const click = runningPlatform === "ios" ? impactAsync(ios) : performAndroidHapticsAsync(android);
  // The promise isn't returned, so a failure that wasn't caught here would be an unhandled
  // rejection.
  click.catch((error) => log("haptics", `No click: ${error}`));
}
