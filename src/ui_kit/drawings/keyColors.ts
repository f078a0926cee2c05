import type { ColorRole } from "@/core/theme/colorRoles";

/**
 * The colours in animations that stand for the theme's: the first three in our own drawings, the others in
 * those of designers.
 */
export const keyColors = {
  surface: "#EFEAF7",
  mutedBorder: "#A79FB5",
  accent: "#E0218F",
  accentIcon: "#D80D83",
  chipFill: "#231E34",
} satisfies Partial<Record<ColorRole, string>>;
