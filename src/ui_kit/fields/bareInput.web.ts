import type { TextStyle } from "react-native";

/** Removes a text input's default look. React Native's types lack these CSS properties. */
export const bareInput = (caret: string) =>
  ({ outlineStyle: "none", caretColor: caret }) as unknown as TextStyle;
