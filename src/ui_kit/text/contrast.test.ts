/*
 * Checks in every theme that colours shown together differ enough. `pairs` lists texts with their
 * grounds and needs a contrast of 4.5, `marks` lists signs of a state and needs 3. The same test
 * runs over both and collects all pairs that are too faint, so a failure names each theme and pair
 * at once.
 */
import { expect, test } from "vitest";
import { allThemes } from "@/core/theme/allThemes";
import type { ColorRole } from "@/core/theme/colorRoles";
import { contrast, mix } from "@/core/theme/mixColors";
import { buttonLooks } from "../buttons/CustomButton";

/**
 * Texts, links and marks are all paired with each of these, so a ground added here is checked for
 * all three.
 */
const surfaces: readonly ColorRole[] = ["pageBackground", "surface", "surfaceVariant"];
const groundsOfLinks: readonly ColorRole[] = [
  ...surfaces,
  "dialogFill",
  "toastFill",
  "accentTintFill",
];

const labelsOfAlerts: readonly ColorRole[] = [
  "successText",
  "errorText",
  "warning",
  "disabledText",
];

/**
 * A button look without a `fill` is measured against the page background.
 */
const pairs: readonly (readonly [text: ColorRole, ground: ColorRole])[] = [
  ...surfaces.flatMap((ground) => [
    ["textPrimary", ground] as const,
    ["textSecondary", ground] as const,
  ]),
  ...groundsOfLinks.map((ground) => ["accentLink", ground] as const),
  ["inputText", "inputFill"],
  ["inputHint", "inputFill"],
  ["inputDisabledText", "inputFill"],
  ["fieldErrorText", "pageBackground"],
  ["filterChipText", "chipFill"],
  ["filterChipSelectedText", "filterChipSelectedFill"],
  ["calendarSelectedDayText", "calendarSelectedDayFill"],
  ["disabledText", "disabledFill"],
  ["onBadge", "liveBadgeFill"],
  ...labelsOfAlerts.map((text) => [text, "dialogFill"] as const),
  ...Object.values(buttonLooks).map(
    (look) => [look.text, "fill" in look ? look.fill : "pageBackground"] as const,
  ),
];

/** Marks that show without a text whether something is on or selected. */
const marks: typeof pairs = [
  ...[...surfaces, "dialogFill" as const].flatMap((ground) => [
    ["switchActiveTrack", ground] as const,
    ["switchInactiveTrack", ground] as const,
    ["calendarSelectedDayFill", ground] as const,
    ["inactiveBorder", ground] as const,
  ]),
  ["toggleActiveGradientStart", "switchActiveTrack"],
  ["toggleInactiveGradientStart", "switchInactiveTrack"],
  ["filterChipSelectedFill", "chipFill"],
  ["filterChipSelectedFill", "segmentedControlFill"],
  ["filterButtonFill", "filterDisabledButtonFill"],
  ["selectedCardBorder", "surfaceVariant"],
  ["positive", "gameCardOddsFill"],
];

test.each([
  ["text", 4.5, pairs],
  ["mark of a state", 3, marks],
])("every %s can be told from its ground, in every theme", (_, wanted, list) => {
  const faint = allThemes.flatMap(({ code, colors }) => {
    // Blends a colour that has an alpha with the page background, as contrast is measured between
    // opaque colours. It expects "#RRGGBB" with two optional digits for alpha: "#00000080" gives
    // 128 / 255, about 0.5.
    const opaque = (color: string) => {
      const alpha = color.length > 7 ? Number.parseInt(color.slice(7), 16) / 255 : 1;
      return mix(colors.pageBackground, color.slice(0, 7), alpha);
    };
    // A contrast of exactly `wanted` passes.
    return list
      .filter(([mark, ground]) => contrast(opaque(colors[mark]), opaque(colors[ground])) < wanted)
      .map(([mark, ground]) => `${code}: ${mark} on ${ground}`);
  });
  expect(faint).toEqual([]);
});
