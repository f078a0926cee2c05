import type { TextStyle } from "react-native";

/** Texts begin where the page begins, whatever script they are in. React Native has no such word. */
export const textStart = { textAlign: "start" } as unknown as TextStyle;
