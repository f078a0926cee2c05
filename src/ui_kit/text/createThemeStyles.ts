import { StyleSheet } from "react-native";
import type { AppColors } from "@/core/theme/computeColors";

/**
 * Styles with theme colours, cached by theme, for components that are rendered by the hundred: new style
 * objects are slow in browsers.
 */
export function createThemeStyles<Styles extends StyleSheet.NamedStyles<Styles>>(
  create: (colors: AppColors) => Styles,
) {
  const made = new WeakMap<AppColors, Styles>();
  return (colors: AppColors): Styles => {
    const known = made.get(colors);
    if (known) return known;
    const styles = StyleSheet.create(create(colors));
    made.set(colors, styles);
    return styles;
  };
}
