import type { ViewProps } from "react-native";

/** Does nothing on phones. In browsers, `wheelFrame.web.ts` lets the arrow keys turn the wheel. */
export const wheelFrame = (_step: (by: 1 | -1) => void): ViewProps => ({});
