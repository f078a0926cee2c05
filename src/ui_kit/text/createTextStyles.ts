import { StyleSheet, type TextStyle } from "react-native";
import { currentLanguageKey, type LanguageKey } from "@/core/localization/currentLanguageKey";

/**
 * Styles that hold a font, for texts of which hundreds are drawn. The font depends on the player's
 * language, so they are to be read while drawing, and made again for another one.
 */
export function createTextStyles<Name extends string>(create: () => Record<Name, TextStyle>) {
  let language: LanguageKey | undefined;
  let styles: Record<Name, TextStyle>;
  return () => {
    if (language !== currentLanguageKey()) {
      language = currentLanguageKey();
      styles = StyleSheet.create(create());
    }
    return styles;
  };
}
