import type { TextStyle } from "react-native";
import { currentLanguageKey, type LanguageKey } from "@/core/localization/currentLanguageKey";

type FontWeight = 400 | 500 | 600 | 700;

/** Font sizes and line heights of all texts. No text uses any others. */
export const textSizes = {
  score: { fontSize: 36, lineHeight: 40, letterSpacing: -0.5 },
  display: { fontSize: 24, lineHeight: 32 },
  headline: { fontSize: 18, lineHeight: 24 },
  title: { fontSize: 16, lineHeight: 24 },
  price: { fontSize: 15, lineHeight: 24 },
  body: { fontSize: 14, lineHeight: 20 },
  small: { fontSize: 13, lineHeight: 16 },
  caption: { fontSize: 12, lineHeight: 16 },
  micro: { fontSize: 11, lineHeight: 16 },
} as const;

export type TextSize = keyof typeof textSizes;

export type { FontWeight };

/**
 * Each weight of our typeface has its own font family. Don't set `fontWeight`, too: Android would
 * thicken the letters twice.
 */
export const fontFamily = (weight: FontWeight) => `Geologica-${weight}`;

/**
 * Languages whose letters our typeface lacks. Their texts use the phone's own typeface, which has every
 * weight.
 */
const otherLetters: readonly LanguageKey[] = [
  ...["am_ET", "ar_AE", "fa_IR", "he_IL", "hi_IN", "hy_AM"],
  ...["ja_JP", "ka_GE", "ko_KR", "th_TH", "zh_CN"],
];

export const fontStyle = (weight: FontWeight): TextStyle =>
  otherLetters.includes(currentLanguageKey())
    ? { fontWeight: weight }
    : { fontFamily: fontFamily(weight) };

export function textStyle(size: TextSize, weight: FontWeight = 400): TextStyle {
  return { ...textSizes[size], ...fontStyle(weight), fontVariant: ["tabular-nums"] };
}
