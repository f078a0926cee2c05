import { StyleSheet } from "react-native";
import type { AppColors } from "@/core/theme/computeColors";

/**
 * Styles in the colours of the theme, for what stands on a page a hundred times: made once for each
 * theme, as a browser takes long to read a style that was made on the spot.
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
