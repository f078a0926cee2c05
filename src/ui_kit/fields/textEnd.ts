import type { TextStyle } from "react-native";

/** Aligns text to the end edge. In a mirrored layout, phones swap "left" and "right". */
export const textEnd: TextStyle = { textAlign: "right" };
