import type { ViewStyle } from "react-native";

/** The style of a horizontal list while an animation scrolls it. Only browsers need one. */
export const freeScroll: ViewStyle = {};
