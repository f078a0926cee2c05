import { useSyncExternalStore } from "react";
import { AccessibilityInfo } from "react-native";
import { PhoneSetting } from "./PhoneSetting";

const setting = new PhoneSetting("reduceMotionChanged", () =>
  AccessibilityInfo.isReduceMotionEnabled(),
);

/** Whether the player has asked the phone for less movement. */
export const useReducedMotion = (): boolean =>
  useSyncExternalStore(setting.subscribe, setting.read);
