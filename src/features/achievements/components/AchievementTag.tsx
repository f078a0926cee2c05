/*
 * Draws the small coloured label of an achievement, and exports its translated name for use in
 * spoken labels.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppText } from "@/ui_kit/text/AppText";

export type AchievementTagName = "NEW" | "UNLOCKED";

/**
 * Names of theme colours, not colours themselves: `AchievementTag` looks them up in the current
 * theme.
 */
const fills = { NEW: "badgeAccentFill", UNLOCKED: "badgeGreenFill" } as const;

/**
 * The name becomes part of the translation key, so each tag name needs a text of its own.
 */
export const nameTag = (name: AchievementTagName) =>
  translate(`ACHIEVEMENTS.ACHIEVEMENTS_ITEM.${name}`);

/** Marks an achievement that the player should look at. */
export function AchievementTag({ name }: { readonly name: AchievementTagName }) {
  const { [fills[name]]: backgroundColor } = useAppTheme();
  return (
    <View style={[styles.tag, { backgroundColor }]}>
      <AppText size="micro" weight={700} color="onBadge" allowFontScaling={false}>
        {nameTag(name)}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({ tag: { paddingHorizontal: 6, borderRadius: 3 } });
