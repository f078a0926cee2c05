import type { TextStyle } from "react-native";

/** Texts end where the page ends. In scripts that run from right to left, phones take "right" for that. */
export const textEnd: TextStyle = { textAlign: "right" };
