import { useSyncExternalStore } from "react";
import { AccessibilityInfo } from "react-native";
import { PhoneSetting } from "./PhoneSetting";

const setting = new PhoneSetting("screenReaderChanged", () =>
  AccessibilityInfo.isScreenReaderEnabled(),
);

/** Whether the phone reads its screen out. What changes by itself would interrupt it. */
export const useScreenReader = (): boolean => useSyncExternalStore(setting.subscribe, setting.read);

/** The same, for what there are hundreds of: nothing is drawn anew when it changes. */
export const isScreenReaderOn = setting.read;
