import type { ViewStyle } from "react-native";

/** For a list of pages that is moved bit by bit: browsers would pull it to a whole page each time. */
export const freeScroll = { scrollSnapType: "none" } as ViewStyle;
