import type { TextStyle } from "react-native";

/** Texts end where the page ends. React Native has no such word. */
export const textEnd = { textAlign: "end" } as unknown as TextStyle;
