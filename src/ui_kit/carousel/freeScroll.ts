import type { ViewStyle } from "react-native";

/** For a list of pages that is moved bit by bit. Phones let it rest anywhere. */
export const freeScroll: ViewStyle = {};
