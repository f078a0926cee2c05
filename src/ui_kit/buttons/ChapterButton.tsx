import { useState } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import type { CmsBadge } from "@/core/content/CmsBadge";
import { useReducedMotion } from "@/core/platform/useReducedMotion";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { GameBadgeRow } from "../odds/GameBadgeRow";
import { AppIcon, type IconName } from "../pictures/AppIcon";
import { AppText } from "../text/AppText";
import { MarqueeText } from "../text/MarqueeText";
import { CustomTapArea } from "./CustomTapArea";
import { buttonHeight } from "./chapterButtonStyles";

interface Props {
  /** The translated text, not its key. */
  readonly title: string;
  readonly icon: IconName;
  readonly badges?: readonly CmsBadge[];
  readonly onTap: () => void;
  /** For screen readers, if the title is empty. */
  readonly label?: string;
}

/** A button that opens another part of the app. It fills the width of its parent. */
export function ChapterButton({ title, icon, badges = [], onTap, label }: Props) {
  const { surfaceVariant: backgroundColor } = useAppTheme();
  return (
    <CustomTapArea label={label} onTap={onTap} style={[styles.button, { backgroundColor }]}>
      <AppIcon name={icon} />
      {/* A badge takes the room of the second line. */}
      <ChapterTitle key={title} title={title} lines={badges.length > 0 ? 1 : 2} />
      {badges.length > 0 && (
        <View style={styles.badges}>
          <GameBadgeRow badges={badges} size="slot" isAtEnd />
        </View>
      )}
    </CustomTapArea>
  );
}

/**
 * If the title is too long for its lines, it scrolls sideways on a single one; with reduced motion, it's
 * truncated.
 */
function ChapterTitle({ title, lines }: { readonly title: string; readonly lines: number }) {
  const [height, setHeight] = useState(0);
  const isReduced = useReducedMotion();
  const room = lines * lineHeight * Math.min(useWindowDimensions().fontScale, maxFontScale);
  const isTooLong = height > room + 1;
  const look = {
    weight: 600,
    maxFontSizeMultiplier: maxFontScale,
    testID: `TopButton_Text_${title}`,
  } as const;
  return (
    <View style={[styles.title, { maxHeight: room }]}>
      {isTooLong && !isReduced ? (
        <MarqueeText {...look} text={title} style={styles.text} />
      ) : (
        <AppText
          {...look}
          numberOfLines={isTooLong ? lines : undefined}
          onLayout={({ nativeEvent: { layout } }) => setHeight((former) => former || layout.height)}
          style={styles.text}
        >
          {title}
        </AppText>
      )}
    </View>
  );
}

const lineHeight = 18;
const maxFontScale = 1.2;

const styles = StyleSheet.create({
  button: {
    height: buttonHeight,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 8,
    borderRadius: 5,
  },
  title: { flex: 1, overflow: "hidden" },
  text: { lineHeight },
  // Positions the badges beside the icon.
  badges: { position: "absolute", top: 4, start: 36, end: 4 },
});
