import type { ViewStyle } from "react-native";

/**
 * For a horizontal list while it's scrolled by an animation: scroll snapping would pull it to a whole
 * page at each step.
 */
export const freeScroll = { scrollSnapType: "none" } as ViewStyle;
