import { type BrandWord, brandLooks } from "@/core/brand/brandLooks";
import { currentFlavor } from "@/core/brand/currentFlavor";
import { type AppColors, computeColors, seedsOf, type ThemeMode } from "./computeColors";

export interface AppTheme {
  readonly code: string;
  readonly isLight: boolean;
  /** The colours are only computed when they're first used: a player sees two or three of all themes. */
  readonly colors: AppColors;
}

/** Colours of the default themes, tuned by eye. All other themes compute theirs from a hue. */
const tunedSeeds: Partial<Record<string, object>> = {
  rivolo_dark: { page: "#0B0715", text2: "#A39DB8", tone: "#362F47" },
  rivolo_light: { page: "#FFFFFF", text2: "#5F5969", tone: "#D9D5E1" },
};

function createTheme(brand: BrandWord, mode: ThemeMode): AppTheme {
  const code = `${brand}_${mode}`;
  const { hue, accent } = brandLooks[brand];
  let colors: AppColors | undefined;
  return {
    code,
    isLight: mode === "light",
    get colors() {
      colors ??= computeColors({ ...seedsOf(mode, hue, accent), ...tunedSeeds[code] });
      return colors;
    },
  };
}

/** The themes of all brands; each brand offers some of them. */
export const allThemes: readonly AppTheme[] = (Object.keys(brandLooks) as BrandWord[]).flatMap(
  (brand) => brandLooks[brand].modes.map((mode) => createTheme(brand, mode)),
);

export const themeByCode = (code: string): AppTheme | undefined =>
  allThemes.find((theme) => theme.code === code);

const { word, look } = currentFlavor();

/** The brand's first theme, used until the site or the player has chosen another. */
export const defaultTheme = themeByCode(`${word}_${look.modes[0]}`) as AppTheme;
