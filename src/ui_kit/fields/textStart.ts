import type { TextStyle } from "react-native";

/** Texts begin where the page begins, whatever script they are in. A phone does that by itself. */
export const textStart: TextStyle = {};
