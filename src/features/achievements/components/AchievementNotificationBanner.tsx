/*
 * Lays out the banner for an unlocked achievement as a row of picture, two texts and a chevron. It
 * holds no state and handles no taps itself, so that is up to whoever shows it.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { useFloatingShadow } from "@/ui_kit/frames/useFloatingShadow";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { SmartImageWidget } from "@/ui_kit/pictures/SmartImageWidget";
import { AppText } from "@/ui_kit/text/AppText";
import type { Achievement } from "../Achievement";

interface Props {
  readonly achievement: Achievement;
}

/** Tells the player what they have just unlocked. */
export function AchievementNotificationBanner({ achievement }: Props) {
  // The fill comes from the theme, so it's added at render time and not in the style sheet below.
  const { toastFill: backgroundColor } = useAppTheme();
  const shadow = useFloatingShadow();
  return (
    <View style={[styles.card, shadow, { backgroundColor }]}>
      <SmartImageWidget
        source={achievement.unlockedImageUrl}
        width={56}
        height={56}
        style={styles.picture}
      />
      <View style={styles.texts}>
        <AppText size="title" weight={600} numberOfLines={1} maxFontSizeMultiplier={1.2}>
          {translate("LOCAL_NOTIFICATION_SYSTEM.ACHIEVEMENT_LOCAL_NOTIFICATION.TITLE")}
        </AppText>
        <AppText
          size="small"
          color="textSecondary"
          numberOfLines={2}
          maxFontSizeMultiplier={1.2}
          testID="AchievementNotificationBanner_Title"
        >
          {translate("LOCAL_NOTIFICATION_SYSTEM.ACHIEVEMENT_LOCAL_NOTIFICATION.SUB_TITLE", {
            title: achievement.title,
          })}
        </AppText>
      </View>
      <AppIcon name="chevronForward" size={12} color="iconSecondary" />
    </View>
  );
}

/**
 * The height is a minimum, so the card can grow when the subtitle takes two lines or the player
 * uses larger fonts. `texts` takes the width that picture and chevron leave, which makes long
 * titles wrap or get cut off instead of pushing the chevron out.
 */
const styles = StyleSheet.create({
  card: {
    minHeight: 80,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 16,
    borderRadius: 16,
  },
  picture: { borderRadius: 5, overflow: "hidden" },
  texts: { flex: 1 },
});
