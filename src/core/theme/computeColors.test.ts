/*
 * Compares everything `computeValues` returns for the default dark and light themes with a table
 * of fixed colours. A change to a mixing share, a contrast limit or a seed shows up here as a
 * changed hex value, even where the code still runs. The table is typed by `ColorName`, so a new
 * name doesn't compile until both its colours are entered.
 */
import { expect, test } from "vitest";
import type { ColorName } from "./colorRoles";
import { computeValues, seedsOf } from "./computeColors";

// The default themes, as they were tuned by eye.
const expected: Record<ColorName, [dark: string, light: string]> = {
  page: ["#0B0715", "#FFFFFF"],
  surface: ["#181324", "#F4F2F6"],
  raised: ["#231D31", "#EAE8EF"],
  overlay: ["#231D31", "#FFFFFF"],
  tone: ["#362F47", "#D9D5E1"],
  strong: ["#433C55", "#CAC6D3"],
  greyMark: ["#706A82", "#75707E"],
  onGreyMark: ["#FFFFFF", "#FFFFFF"],
  outline: ["#77718B", "#888391"],
  text: ["#FFFFFF", "#333333"],
  text2: ["#A39DB8", "#5F5969"],
  onTone: ["#A39DB8", "#5F5969"],
  faint: ["#8D889C", "#69666E"],
  line: ["#FFFFFF1A", "#3333331A"],
  text70: ["#FFFFFFB3", "#333333B3"],
  accent: ["#D80D83", "#D80D83"],
  onAccent: ["#FFFFFF", "#FFFFFF"],
  accentMark: ["#D80D83", "#D80D83"],
  onAccentMark: ["#FFFFFF", "#FFFFFF"],
  accentKnob: ["#FFFFFF", "#FFFFFF"],
  accentText: ["#E351A6", "#BE1376"],
  accentOrWhite: ["#E351A6", "#FFFFFF"],
  accent15: ["#D80D8326", "#D80D8326"],
  accent10: ["#D80D831A", "#D80D831A"],
  positive: ["#0FA968", "#0B8452"],
  onPositive: ["#0B0715", "#FFFFFF"],
  positiveText: ["#0FA968", "#11774D"],
  positive10: ["#0FA9681A", "#0B84521A"],
  cashout: ["#0C312B", "#C0DFD2"],
  slip: ["#610A43", "#F9D8EB"],
  onCashout: ["#22B074", "#1D6044"],
  negative: ["#F90000", "#D41212"],
  negativeText: ["#FB4747", "#CE1313"],
  negative10: ["#F900001A", "#D412121A"],
  live: ["#E60102", "#D41212"],
  warning: ["#FFBE3D", "#81631D"],
  warningMark: ["#FFBE3D", "#C18B0A"],
  warning10: ["#FFBE3D1A", "#81631D1A"],
  editing: ["#543E21", "#F7E3B3"],
  badgeYellow: ["#946D2B", "#976A08"],
  badgeGreen: ["#0E8254", "#0B8452"],
  badgeDarkGreen: ["#0D583F", "#0B4634"],
  badgeAccent: ["#D80D83", "#D80D83"],
  badgeGrey: ["#78738A", "#5F5969"],
  white: ["#FFFFFF", "#FFFFFF"],
  star: ["#FFBE3D", "#FFBE3D"],
  ink: ["#0B0715", "#0B0715"],
  toggleIcon: ["#D80D83", "#D80D83"],
  badgeBlue: ["#1F6BC9", "#1F6BC9"],
  badgeIndigo: ["#5B4BD6", "#5B4BD6"],
  badgeOrange: ["#B8530A", "#B8530A"],
  pink: ["#F0479F", "#F0479F"],
  night: ["#1B1428", "#1B1428"],
  highlight: ["#C40C77", "#C40C77"],
  infoBlue: ["#2F7FE0", "#2F7FE0"],
  orange: ["#D9660A", "#D9660A"],
  barrier: ["#000000B3", "#000000B3"],
};

const accent = "#D80D83";

// The second item picks the column of `expected`. `as const` keeps the modes as literals, which
// `defaults[mode]` needs to type-check.
test.each([
  ["dark", 0],
  ["light", 1],
] as const)("the default %s theme has the colours it was tuned to", (mode, column) => {
  // Repeats `tunedSeeds` from allThemes.ts, which isn't exported: a colour tuned there has to be
  // changed here, too.
  const defaults = {
    dark: { text2: "#A39DB8", tone: "#362F47", page: "#0B0715" },
    light: { text2: "#5F5969", tone: "#D9D5E1", page: "#FFFFFF" },
  };
  // The tuned seeds come last to replace the computed ones. They cover all three that depend on
  // the hue, so 260 doesn't affect the result. For example, the red of the dark `surface` goes 30%
  // of the way from 0B to 36: 11 + 43 * 0.3 = 23.9, rounded to 24, which is 18 in hex.
  const values = computeValues({ ...seedsOf(mode, 260, accent), ...defaults[mode] });
  const printed = Object.entries(expected).map(([name, colors]) => [name, colors[column]]);
  expect(values).toEqual(Object.fromEntries(printed));
});
