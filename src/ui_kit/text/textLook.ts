import { StyleSheet, type TextStyle } from "react-native";
import { currentLanguageKey } from "@/core/localization/currentLanguageKey";
import { type FontWeight, type TextSize, textStyle } from "@/core/theme/typography";
import { textStart } from "../fields/textStart";

const looks = new Map<string, TextStyle>();

/**
 * The style of a text. Pages have hundreds of texts and few looks, and a browser reads a style that
 * it has seen before many times as fast as one made on the spot.
 */
export function textLook(size: TextSize, weight: FontWeight | undefined, color: string): TextStyle {
  const key = `${size} ${weight} ${color} ${currentLanguageKey()}`;
  const known = looks.get(key);
  if (known) return known;
  const { look } = StyleSheet.create({ look: { ...textStart, ...textStyle(size, weight), color } });
  looks.set(key, look);
  return look;
}
