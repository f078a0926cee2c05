import { useSyncExternalStore } from "react";
import { AccessibilityInfo } from "react-native";
import { PhoneSetting } from "./PhoneSetting";

const setting = new PhoneSetting("screenReaderChanged", () =>
  AccessibilityInfo.isScreenReaderEnabled(),
);

/**
 * Whether a screen reader is on. Don't change content by itself then: it would interrupt the reading.
 */
export const useScreenReader = (): boolean => useSyncExternalStore(setting.subscribe, setting.read);

/** Without a subscription, for components that exist by the hundred: no re-render on change. */
export const isScreenReaderOn = setting.read;
