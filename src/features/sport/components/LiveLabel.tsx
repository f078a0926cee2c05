/*
 * Draws a small badge with the translated word for live, filled with the theme's badge colour; the
 * text may grow with the system's font size to at most 1.2 times, which keeps the badge compact.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppText } from "@/ui_kit/text/AppText";

/** The "Live" badge of a game. */
export function LiveLabel() {
  const { liveBadgeFill: backgroundColor } = useAppTheme();
  return (
    <View style={[styles.label, { backgroundColor }]}>
      <AppText size="micro" weight={600} color="onBadge" maxFontSizeMultiplier={1.2}>
        {translate("TOP.TOP_GAME.LIVE_LABEL")}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  label: { paddingHorizontal: 8, paddingVertical: 2, borderRadius: 3 },
});
