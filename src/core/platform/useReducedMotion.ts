import { useSyncExternalStore } from "react";
import { AccessibilityInfo } from "react-native";
import { PhoneSetting } from "./PhoneSetting";

const setting = new PhoneSetting("reduceMotionChanged", () =>
  AccessibilityInfo.isReduceMotionEnabled(),
);

/** Whether "reduce motion" is on in the phone's settings. */
export const useReducedMotion = (): boolean =>
  useSyncExternalStore(setting.subscribe, setting.read);
