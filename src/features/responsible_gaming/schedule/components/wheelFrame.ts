import type { ViewProps } from "react-native";

/** For browsers: the arrow keys turn the wheel by one step. */
export const wheelFrame = (_step: (by: 1 | -1) => void): ViewProps => ({});
