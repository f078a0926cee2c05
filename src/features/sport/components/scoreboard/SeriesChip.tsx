/*
 * Draws a text on a rounded chip. It handles no taps: whoever renders it wraps it in a tap area
 * and decides whether it is highlighted.
 */
import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppText } from "@/ui_kit/text/AppText";

interface Props {
  readonly text: string;
  readonly isHighlighted: boolean;
}

export function SeriesChip({ text, isHighlighted }: Props) {
  const colors = useAppTheme();
  // Fill and text colour depend on the same flag and must change together to stay readable.
  const fill = colors[isHighlighted ? "filterChipSelectedFill" : "chipFill"];
  return (
    <View style={[styles.chip, { backgroundColor: fill }]}>
      <AppText
        size="small"
        weight={600}
        color={isHighlighted ? "filterChipSelectedText" : "textPrimary"}
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
      >
        {text}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: { height: 32, justifyContent: "center", paddingHorizontal: 12, borderRadius: 5 },
});
