import type { AppColors } from "./computeColors";

const opaque = (color: string) => color.slice(0, 7).toUpperCase();

/** The colours for the embedded chat pages, under the names that those expect. */
export const toChatPalette = (colors: AppColors) => ({
  primary: opaque(colors.chatPrimary),
  bg: opaque(colors.chatBackground),
  secondary: opaque(colors.chatSecondary),
  green: opaque(colors.chatGreen),
  yellow: opaque(colors.chatYellow),
  red: opaque(colors.chatRed),
  accent: opaque(colors.chatAccent),
  "primary-txt": opaque(colors.chatPrimaryText),
});
