import type { TextStyle } from "react-native";

/** Aligns text to the start edge, whatever its script. Phones do so by default. */
export const textStart: TextStyle = {};
