import type { ViewProps } from "react-native";

/** For a box that leads taps on it to what lies in it. To screen readers it's no button. */
export const boxTap = (onTap: () => void): ViewProps => ({
  onStartShouldSetResponder: () => true,
  onResponderRelease: onTap,
});
