import { TextInput } from "react-native";
import { isKeyboardOpen } from "./isKeyboardOpen";

/**
 * Whether a field has the focus and the keyboard is open. Android's back button closes the keyboard and
 * leaves the focus; and a web page has a keyboard that the app can't close.
 */
export const isTyping = (): boolean =>
  isKeyboardOpen() && Boolean(TextInput.State.currentlyFocusedInput());
