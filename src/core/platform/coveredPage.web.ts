import type { ViewStyle } from "react-native";

/**
 * The navigator's options for pages. With the default, covered pages get no size, and their lists lose
 * the scroll position.
 */
export const pageOptions = { presentation: "transparentModal" } as const;

/** The style of a page covered by another. React Native's types lack this property. */
export const coveredPage = { visibility: "hidden" } as ViewStyle;
