import type { TextStyle } from "react-native";

/** Aligns text to the start edge, whatever its script. React Native's types lack this value. */
export const textStart = { textAlign: "start" } as unknown as TextStyle;
