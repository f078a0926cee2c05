import type { TextStyle } from "react-native";

/** Aligns text to the end edge. React Native's types lack this value. */
export const textEnd = { textAlign: "end" } as unknown as TextStyle;
