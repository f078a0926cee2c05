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
  /** For both parts, in place of their own colours. */
  readonly color?: ColorRole;
  /** Shows that there is a time, but not which. */
  readonly isHidden?: boolean;
}

/** A date and a time, or how far a game has come. */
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
  // The date stands at the left in every language.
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
