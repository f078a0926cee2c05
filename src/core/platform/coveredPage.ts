import type { ViewStyle } from "react-native";

/** The navigator's options for pages. Phones need none. */
export const pageOptions = {};

/** The style of a page covered by another. */
export const coveredPage: ViewStyle | undefined = undefined;
