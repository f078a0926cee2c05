import { StyleSheet, type TextStyle } from "react-native";
import { currentLanguageKey, type LanguageKey } from "@/core/localization/currentLanguageKey";

/**
 * Styles with a font, cached for texts that are rendered by the hundred. The font depends on the
 * language, so read them while rendering.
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
