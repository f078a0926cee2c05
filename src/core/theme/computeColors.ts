import { type ColorName, type ColorRole, colorRoles, sportColors } from "./colorRoles";
import { type Color, contrast, hsl, isReadableOn, legible, mix, moveUntil } from "./mixColors";

const white = "#FFFFFF";
const ink = "#0B0715";

export type ThemeMode = "dark" | "black" | "light";

/** The input of a theme: all other colours are computed from these. */
export interface ThemeSeeds {
  readonly page: Color;
  readonly text: Color;
  readonly text2: Color;
  readonly tone: Color;
  readonly accent: Color;
  readonly positive: Color;
  readonly negative: Color;
  readonly warning: Color;
}

/** A theme's colours by role. Components read these and no others. */
export type AppColors = Readonly<Record<ColorRole, Color>>;

const signals = {
  dark: { positive: "#0FA968", negative: "#F90000", warning: "#FFBE3D" },
  light: { positive: "#0B8452", negative: "#D41212", warning: "#E5A100" },
};

/** Derives a theme's seeds from three choices: its mode, the hue of its greys, and its accent. */
export function seedsOf(mode: ThemeMode, hue: number, accent: Color): ThemeSeeds {
  switch (mode) {
    case "light":
      return {
        page: white,
        text: "#333333",
        text2: hsl(hue, 0.08, 0.38),
        tone: hsl(hue, 0.17, 0.86),
        accent,
        ...signals.light,
      };
    case "black":
      return {
        page: "#000000",
        text: white,
        text2: hsl(hue, 0.06, 0.67),
        tone: hsl(hue, 0.1, 0.2),
        accent,
        ...signals.dark,
      };
    case "dark":
      return {
        page: hsl(hue, 0.5, 0.055),
        text: white,
        text2: hsl(hue, 0.16, 0.67),
        tone: hsl(hue, 0.2, 0.23),
        accent,
        ...signals.dark,
      };
  }
}

/** Computes the colours that the roles refer to. */
export function computeValues(seeds: ThemeSeeds): Readonly<Record<ColorName, Color>> {
  const { page, text, text2, tone, accent, positive, negative, warning } = seeds;
  const isLight = contrast(page, white) < contrast(page, ink);
  const surface = mix(page, tone, 0.3);
  const raised = mix(page, tone, 0.55);
  const cashout = mix(page, positive, 0.26);
  const readable = (color: Color, ...grounds: readonly Color[]) => legible(color, text, grounds);
  const carryingWhite = (color: Color) =>
    moveUntil(color, ink, (moved) => isReadableOn(white, moved));
  const whiteOrInk = (fill: Color) => (isReadableOn(white, fill) ? white : ink);
  const accentText = readable(accent, surface, raised, mix(page, accent, 0.15));
  const isSeen = (mark: Color) => contrast(mark, raised) >= 3;
  const greyMark = moveUntil(
    raised,
    text2,
    (grey) => isSeen(grey) && (isReadableOn(white, grey) || (!isLight && isReadableOn(ink, grey))),
  );
  const accentMark = isSeen(accent)
    ? accent
    : moveUntil(accent, text, (mark) => isSeen(mark) && isReadableOn(white, mark));

  return {
    page,
    surface,
    raised,
    overlay: isLight ? page : raised,
    tone,
    strong: mix(tone, text2, 0.12),
    // Fill of selected filters and of switches that are off: the colour alone shows the state.
    greyMark,
    onGreyMark: whiteOrInk(greyMark),
    outline: moveUntil(mix(tone, text2, 0.6), text2, isSeen),
    text,
    text2,
    onTone: readable(text2, tone),
    faint: readable(mix(text2, page, 0.25), raised),
    line: `${text}1A`,
    text70: `${text}B3`,
    accent,
    onAccent: whiteOrInk(accent),
    accentMark,
    onAccentMark: whiteOrInk(accentMark),
    // The knob of a switch that is on: white, as when it's off, if the contrast allows.
    accentKnob: contrast(white, accentMark) >= 3 ? white : ink,
    accentText,
    accentOrWhite: isLight ? white : accentText,
    accent15: `${accent}26`,
    accent10: `${accent}1A`,
    positive,
    onPositive: whiteOrInk(positive),
    positiveText: readable(positive, raised),
    positive10: `${positive}1A`,
    cashout,
    slip: mix(page, accent, isLight ? 0.16 : 0.42),
    // An amount of money on a tinted button: it needs a little more contrast than other texts.
    onCashout: legible(positive, text, [cashout], 5),
    negative,
    negativeText: readable(negative, raised),
    negative10: `${negative}1A`,
    live: carryingWhite(negative),
    warning: readable(warning, raised),
    warningMark: moveUntil(warning, text, (moved) => contrast(moved, page) >= 3),
    warning10: `${readable(warning, raised)}1A`,
    editing: mix(page, warning, 0.3),
    badgeYellow: carryingWhite(warning),
    badgeGreen: carryingWhite(positive),
    badgeDarkGreen: mix(positive, ink, 0.5),
    badgeAccent: carryingWhite(accent),
    badgeGrey: carryingWhite(text2),
    white,
    star: "#FFBE3D",
    ink,
    toggleIcon: moveUntil(accent, ink, (moved) => isReadableOn(moved, white)),
    badgeBlue: "#1F6BC9",
    badgeIndigo: "#5B4BD6",
    badgeOrange: "#B8530A",
    pink: "#F0479F",
    night: "#1B1428",
    highlight: "#C40C77",
    infoBlue: "#2F7FE0",
    orange: "#D9660A",
    barrier: "#000000B3",
  };
}

export function computeColors(seeds: ThemeSeeds): AppColors {
  const colors: Partial<Record<ColorRole, Color>> = { ...sportColors };
  const values = computeValues(seeds);
  for (const name of Object.keys(colorRoles) as ColorName[]) {
    for (const role of colorRoles[name]) colors[role] = values[name];
  }
  return colors as AppColors;
}
