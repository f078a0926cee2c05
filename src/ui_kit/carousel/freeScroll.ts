import type { ViewStyle } from "react-native";

/** For a horizontal list while it's scrolled by an animation. Phones need nothing. */
export const freeScroll: ViewStyle = {};
