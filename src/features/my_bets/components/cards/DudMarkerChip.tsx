/*
 * Shows a short text as a small rounded chip in the theme's `surfaceVariant` colour. The text is
 * kept to one line, so the chip doesn't grow in height.
 */
import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppText } from "@/ui_kit/text/AppText";

/** A word on how a bet was paid. */
export function DudMarkerChip({ text }: { readonly text: string }) {
  const { surfaceVariant: backgroundColor } = useAppTheme();
  return (
    <View style={[styles.chip, { backgroundColor }]}>
      <AppText size="caption" numberOfLines={1}>
        {text}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: { paddingHorizontal: 8, paddingVertical: 2, borderRadius: 5 },
});
