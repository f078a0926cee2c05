import { expect, test } from "vitest";
import { allThemes } from "@/core/theme/allThemes";
import type { ColorRole } from "@/core/theme/colorRoles";
import { contrast, mix } from "@/core/theme/mixColors";
import { buttonLooks } from "../buttons/CustomButton";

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
  ["disabledText", "disabledFill"],
  ["onBadge", "liveBadgeFill"],
  ...labelsOfAlerts.map((text) => [text, "dialogFill"] as const),
  ...Object.values(buttonLooks).map(
    (look) => [look.text, "fill" in look ? look.fill : "pageBackground"] as const,
  ),
];

test("every text can be read on its ground, in every theme", () => {
  const faint = allThemes.flatMap(({ code, colors }) => {
    const opaque = (color: string) => {
      const alpha = color.length > 7 ? Number.parseInt(color.slice(7), 16) / 255 : 1;
      return mix(colors.pageBackground, color.slice(0, 7), alpha);
    };
    return pairs
      .filter(([text, ground]) => contrast(opaque(colors[text]), opaque(colors[ground])) < 4.5)
      .map(([text, ground]) => `${code}: ${text} on ${ground}`);
  });
  expect(faint).toEqual([]);
});
