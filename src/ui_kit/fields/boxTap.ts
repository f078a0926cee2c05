import type { ViewProps } from "react-native";

/** Handles taps on a box around a smaller control. Screen readers don't see it as a button. */
export const boxTap = (onTap: () => void): ViewProps => ({
  onStartShouldSetResponder: () => true,
  onResponderRelease: onTap,
});
