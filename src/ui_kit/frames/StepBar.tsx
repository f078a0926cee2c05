/*
 * Draws a row of round marks joined by lines, one mark per step, and reports the place to screen
 * readers as a single progress bar. Steps count from 0 in the props but from 1 in what is read
 * aloud. The position comes from the parent; nothing is stored here.
 */
import { Fragment } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppIcon } from "../pictures/AppIcon";

interface Props {
  readonly count: number;
  /** From 0. */
  readonly current: number;
}

/** Progress through a form of several pages, below the app bar. Hidden for a single page. */
export function StepBar({ count, current }: Props) {
  const colors = useAppTheme();
  // The theme hook stands above this return, so that the order of hooks holds if the count
  // changes.
  if (count < 2) return null;
  return (
    <View
      accessible
      role="progressbar"
      aria-valuemin={1}
      aria-valuemax={count}
      aria-valuenow={current + 1}
      aria-label={translate("STEPS.PLACE", { step: String(current + 1), count: String(count) })}
      style={styles.bar}
    >
      {Array.from({ length: count }, (_, step) => {
        // With a count of 3 and current at 1, step 0 is a filled check mark, step 1 a ring with a
        // dot, and step 2 an empty grey ring. A line takes the colour of the step it leads to, so
        // the one before step 1 is already accented.
        const color = colors[step <= current ? "accentIcon" : "inactiveBorder"];
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: steps have nothing but their place.
          <Fragment key={step}>
            {step > 0 && <View style={[styles.line, { backgroundColor: color }]} />}
            {step < current ? (
              <View style={[styles.mark, { backgroundColor: colors.accent }]}>
                <AppIcon name="check" size={12} color="onAccent" />
              </View>
            ) : (
              <View style={[styles.mark, styles.ring, { borderColor: color }]}>
                {step === current && <View style={[styles.dot, { backgroundColor: color }]} />}
              </View>
            )}
          </Fragment>
        );
      })}
    </View>
  );
}

/**
 * The lines share what the marks leave: for three steps on a width of 390, (390 - 32 - 48 - 16) /
 * 2 = 147 each.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", gap: 4, height: 40, paddingHorizontal: 16 },
  line: { flex: 1, height: 1 },
  mark: { width: 16, height: 16, alignItems: "center", justifyContent: "center", borderRadius: 8 },
  ring: { borderWidth: 1 },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
