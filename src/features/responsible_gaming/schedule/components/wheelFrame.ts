import type { ViewProps } from "react-native";

/** What browsers need around a wheel: the arrow keys go one step on or back. */
export const wheelFrame = (_step: (by: 1 | -1) => void): ViewProps => ({});
