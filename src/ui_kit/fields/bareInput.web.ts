import type { TextStyle } from "react-native";

/** A text input without looks of its own. React Native has no such words. */
export const bareInput = (caret: string) =>
  ({ outlineStyle: "none", caretColor: caret }) as unknown as TextStyle;
