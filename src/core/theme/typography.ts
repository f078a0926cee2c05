import type { TextStyle } from "react-native";

type FontWeight = 400 | 500 | 600 | 700;

/** Sizes and line heights of all texts; nothing stands between them. */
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

/** Each weight is a family of its own: a `fontWeight` on top would thicken it twice on Android. */
export const fontFamily = (weight: FontWeight) => `Geologica-${weight}`;

export function textStyle(size: TextSize, weight: FontWeight = 400): TextStyle {
  return { ...textSizes[size], fontFamily: fontFamily(weight), fontVariant: ["tabular-nums"] };
}
