/*
 * Shows an optional small heading and a text below it, on a card or directly on the page. Size,
 * alignment and background come from loosely typed strings and flags in the form's configuration,
 * which are mapped to styles here with defaults for unknown ones.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { FontWeight, TextSize } from "@/core/theme/typography";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppText } from "@/ui_kit/text/AppText";
import type { FieldViewProps } from "./FieldViewProps";

interface Look {
  readonly size: TextSize;
  readonly weight?: FontWeight;
}

/** Text sizes, by the letter in the form's configuration. */
const looks: Readonly<Record<string, Look>> = {
  m: { size: "price", weight: 600 },
  l: { size: "title", weight: 400 },
};

const aligns: Readonly<Record<string, "center" | "flex-end">> = {
  center: "center",
  right: "flex-end",
  end: "flex-end",
};

/** The title of a group of fields. */
export function RegistrationTitle({ field }: FieldViewProps) {
  const { surface: backgroundColor } = useAppTheme();
  const { settings } = field.definition;
  if (settings.type !== "title") return null;
  // `textStyle` falls back to `style`, then to an empty string. A letter that isn't in `looks`
  // spreads nothing, so the text keeps the default look of `AppText`.
  const { title, text, style = "", textStyle = style, textAlign = "" } = settings;
  // Unless it's configured, the card is shown just for texts without a heading.
  const { showBackground = !title } = settings;
  // "Center" and "center" both match; "left", or no value, ends up as "flex-start".
  const alignItems = aligns[textAlign.toLowerCase()] ?? "flex-start";
  // `alignItems` places the text as a block, while this centres the lines inside it once it wraps.
  const lines = alignItems === "center" && styles.centred;
  return (
    <View
      style={[styles.title, { alignItems }, showBackground && [styles.card, { backgroundColor }]]}
    >
      {Boolean(title) && (
        <AppText role="heading" size="small" weight={600} style={lines}>
          {translate(title ?? "")}
        </AppText>
      )}
      <AppText {...looks[textStyle.toLowerCase()]} style={lines}>
        {translate(text)}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { gap: 8, paddingHorizontal: 8 },
  card: { padding: 8, borderRadius: 5 },
  centred: { textAlign: "center" },
});
