import type { AppColors } from "@/core/theme/computeColors";

// The same in every theme. They colour icons only, never text.
const football = "#3C953F";
const iceHockey = "#70B9E4";
const basketball = "#FF922D";
const tennis = "#9DB82A";
const americanFootball = "#B5724A";
const baseball = "#E0605A";
const darts = "#D9A032";
const rugby = "#8A78E8";

const colorsBySport: Readonly<Record<number, string>> = {
  1: football,
  2: iceHockey,
  3: basketball,
  4: tennis,
  5: tennis,
  6: americanFootball,
  11: baseball,
  19: baseball,
  22: darts,
  29: tennis,
  36: rugby,
  37: rugby,
  95: rugby,
};

/** The accent colour of a sport's icon; sports without one take the brand's. */
export const sportColor = (colors: AppColors, sportId: number): string =>
  colorsBySport[sportId] ?? colors.mainColor;
