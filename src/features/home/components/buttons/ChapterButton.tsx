/*
 * Draws a button with an icon, a title and, if there are any, badges in its upper corner. It keeps
 * no state: the parent supplies the words and the tap's action, and the theme the background. Its
 * height is a shared constant, so the title's number of lines has to fit into it.
 */
import { StyleSheet, View } from "react-native";
import type { CmsBadge } from "@/core/content/CmsBadge";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { GameBadgeRow } from "@/ui_kit/odds/GameBadgeRow";
import { AppIcon, type IconName } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { buttonHeight } from "./buttonStyles";

interface Props {
  /** Translated. */
  readonly title: string;
  readonly icon: IconName;
  /**
   * Left out, it counts as an empty list: no badges are drawn, and the title may take two lines.
   */
  readonly badges?: readonly CmsBadge[];
  readonly onTap: () => void;
  /** What screen readers say, where the title is empty. */
  readonly label?: string;
}

/** A way to another part of the app. As wide as its place. */
export function ChapterButton({ title, icon, badges = [], onTap, label }: Props) {
  const { surfaceVariant: backgroundColor } = useAppTheme();
  return (
    <CustomTapArea label={label} onTap={onTap} style={[styles.button, { backgroundColor }]}>
      <AppIcon name={icon} />
      <AppText
        weight={600}
        // A badge takes the room of the second line.
        numberOfLines={badges.length > 0 ? 1 : 2}
        maxFontSizeMultiplier={1.2}
        style={styles.title}
        testID={`TopButton_Text_${title}`}
      >
        {title}
      </AppText>
      {badges.length > 0 && (
        <View style={styles.badges}>
          <GameBadgeRow badges={badges} size="slot" />
        </View>
      )}
    </CustomTapArea>
  );
}

/**
 * The badges are positioned over the button, outside its row, so they don't narrow the title.
 * "end" follows the writing direction: they're on the right in English and on the left in Arabic.
 */
const styles = StyleSheet.create({
  button: {
    height: buttonHeight,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 8,
    borderRadius: 5,
  },
  title: { flex: 1, lineHeight: 18 },
  badges: { position: "absolute", top: 4, end: 4 },
});
