/*
 * Reads the keyboard's state at the moment of the call, without subscribing to changes.
 */
import { Keyboard } from "react-native";

export const isKeyboardOpen = (): boolean => Keyboard.isVisible();
