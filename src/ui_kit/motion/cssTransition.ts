import type { TextStyle, ViewStyle } from "react-native";

/** The browser moves these properties by itself. React Native's types don't know of it. */
export const cssTransition = (properties: string, duration: number) =>
  ({
    transitionProperty: properties,
    transitionDuration: `${duration}ms`,
    transitionTimingFunction: "cubic-bezier(0.42, 0, 0.58, 1)",
  }) as ViewStyle & TextStyle;
