import type { TextStyle } from "react-native";

const nothing: TextStyle = {};

/** Removes a text input's default look. Phones have none; the caret's colour is a prop there. */
export const bareInput = (_caret: string): TextStyle => nothing;
