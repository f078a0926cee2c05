import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import type { ColorRole } from "@/core/theme/colorRoles";
import type { FontWeight, TextSize } from "@/core/theme/typography";
import { AppText } from "@/ui_kit/text/AppText";

interface Props {
  readonly first: string;
  readonly second?: string;
  readonly isRunning?: boolean;
  /** Date and time below each other. */
  readonly isVertical?: boolean;
  readonly size?: TextSize;
  /** Replaces the colours of both parts. */
  readonly color?: ColorRole;
  /** Shows a placeholder instead of the real time. */
  readonly isHidden?: boolean;
}

/** A date and time, or the current period of a game. */
export const TimeLabel = memo(function TimeLabel(props: Props) {
  const { first, second, isRunning, isVertical, size = "caption", color, isHidden } = props;
  const isRightToLeft = useIsRightToLeft();
  const partOf = (text: string, weight: FontWeight, ownColor: ColorRole) => (
    <AppText
      testID={`GameTime_buildLabel_Text_${text}`}
      size={size}
      weight={weight}
      color={color ?? ownColor}
      numberOfLines={1}
      maxFontSizeMultiplier={1.2}
      style={styles.label}
    >
      {isHidden ? "-" : text}
    </AppText>
  );

  if (isRunning) return partOf(first, 600, "errorText");
  if (second === undefined) return partOf(first, 600, "textPrimary");
  if (isVertical) {
    return (
      <View>
        {partOf(first, 600, "textPrimary")}
        {partOf(second, 400, "textSecondary")}
      </View>
    );
  }
  // The date is on the left in right-to-left languages, too.
  return (
    <View style={[styles.row, isRightToLeft && styles.turnedBack]}>
      {partOf(first, 600, "textPrimary")}
      {partOf(`/ ${second}`, 400, "textSecondary")}
    </View>
  );
});

const styles = StyleSheet.create({
  label: { textAlign: "center" },
  row: { flexDirection: "row", gap: 3 },
  turnedBack: { flexDirection: "row-reverse" },
});
