import type { TextStyle } from "react-native";

const nothing: TextStyle = {};

/** A text input without looks of its own. A phone's has none, and takes the caret's colour apart. */
export const bareInput = (_caret: string): TextStyle => nothing;
