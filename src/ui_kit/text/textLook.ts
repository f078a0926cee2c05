import { StyleSheet, type TextStyle } from "react-native";
import { currentLanguageKey } from "@/core/localization/currentLanguageKey";
import { type FontWeight, type TextSize, textStyle } from "@/core/theme/typography";
import { textStart } from "../fields/textStart";

const looks = new Map<string, TextStyle>();

/**
 * A text's style, cached: pages have hundreds of texts in few styles, and browsers handle a known style
 * object many times faster than a new one.
 */
export function textLook(size: TextSize, weight: FontWeight | undefined, color: string): TextStyle {
  const key = `${size} ${weight} ${color} ${currentLanguageKey()}`;
  const known = looks.get(key);
  if (known) return known;
  const { look } = StyleSheet.create({ look: { ...textStart, ...textStyle(size, weight), color } });
  looks.set(key, look);
  return look;
}
