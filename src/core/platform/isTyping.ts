import { Keyboard, TextInput } from "react-native";

/**
 * Whether a field has the focus and the keyboard is open. Android's back button closes the keyboard and
 * leaves the focus; and a web page has a keyboard that the app can't close.
 */
export const isTyping = (): boolean =>
  Keyboard.isVisible() && Boolean(TextInput.State.currentlyFocusedInput());
