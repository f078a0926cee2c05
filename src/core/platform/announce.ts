import { AccessibilityInfo } from "react-native";

/** Has the screen reader say something at once. Browsers read alerts out by their role instead. */
export const announce = (text: string) => AccessibilityInfo.announceForAccessibility(text);
