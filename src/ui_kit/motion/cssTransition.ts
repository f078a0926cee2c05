import type { TextStyle, ViewStyle } from "react-native";

/** A CSS transition, which React Native's types lack. */
export const cssTransition = (properties: string, duration: number) =>
  ({
    transitionProperty: properties,
    transitionDuration: `${duration}ms`,
    transitionTimingFunction: "cubic-bezier(0.42, 0, 0.58, 1)",
  }) as ViewStyle & TextStyle;
