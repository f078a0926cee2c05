/*
 * Draws the column to the left of a step: a filled circle with a check when it's complete, a ring
 * with a dot when it's in progress, and an empty ring otherwise. It's hidden from screen readers,
 * as the card also gives the status as text.
 */
import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import type { JourneyStepStatus } from "../BonusJourney";

interface Props {
  readonly status: JourneyStepStatus;
  readonly isLast: boolean;
}

/** The mark of a step, and the line to the next. */
export function StepMark({ status, isLast }: Props) {
  const { accent, accentIcon, iconSecondary } = useAppTheme();
  // Also true for a complete step, but it's only used for the ring, where it means in progress.
  const isBegun = status !== "inactive";
  // The line takes its colour from the step above it: a step in progress has an accented ring but
  // still a plain line.
  const lineColor = status === "complete" ? accentIcon : iconSecondary;
  return (
    <View aria-hidden style={styles.column}>
      {status === "complete" ? (
        <View style={[styles.mark, { backgroundColor: accent }]}>
          <AppIcon name="check" size={12} color="onAccent" />
        </View>
      ) : (
        <View
          style={[styles.mark, styles.ring, { borderColor: isBegun ? accentIcon : iconSecondary }]}
        >
          {isBegun && <View style={[styles.dot, { backgroundColor: accentIcon }]} />}
        </View>
      )}
      {!isLast && <View style={[styles.line, { backgroundColor: lineColor }]} />}
    </View>
  );
}

/**
 * Each radius is half the size, which makes circles. The line has no height of its own and fills
 * what the card leaves below the mark.
 */
const styles = StyleSheet.create({
  column: { width: 20, alignItems: "center", gap: 2, paddingTop: 2 },
  mark: { width: 20, height: 20, alignItems: "center", justifyContent: "center", borderRadius: 10 },
  ring: { borderWidth: 1 },
  dot: { width: 10, height: 10, borderRadius: 5 },
  line: { flex: 1, width: 1 },
});
