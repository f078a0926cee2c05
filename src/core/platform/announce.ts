import { AccessibilityInfo } from "react-native";

/** Makes the screen reader speak at once. In browsers, the "alert" role does that instead. */
export const announce = (text: string) => AccessibilityInfo.announceForAccessibility(text);
