/*
 * Draws a segmented control and, if at least one badge is above zero, a second row laid over it.
 * That row repeats the titles unseen, one per segment, to place each badge. It ignores touches, so
 * taps reach the control beneath. Titles, counts and badges are matched by index.
 */
import { StyleSheet, View } from "react-native";
import type { NavigationValue } from "@/core/navigation/navigationValues";
import { SegmentedControl } from "@/ui_kit/choices/SegmentedControl";
import { AppText } from "@/ui_kit/text/AppText";

interface Props {
  /**
   * Starts at zero, like the values given to the segments.
   */
  readonly selectedIndex: number;
  /** One for each segment, translated. */
  readonly titles: readonly string[];
  /** In brackets after the titles; zero isn't shown. */
  readonly counts?: readonly number[];
  /** Superscript numbers after the titles; zero isn't shown. */
  readonly badges?: readonly number[];
  /**
   * Gets an object, not a bare number: a tap on the second segment passes `{ index: 1 }`.
   */
  readonly onChanged: (value: NavigationValue) => void;
}

/** Switches between the views of a page, under its app bar. */
export function AppBarBottomSegmentedControl(props: Props) {
  // Titles have to differ from each other, since they serve as React keys in the badge row.
  // Shorter `counts` or `badges` are fine: a missing entry is treated like zero.
  const { selectedIndex, titles, counts = [], badges = [], onChanged } = props;
  return (
    <View style={styles.frame}>
      <SegmentedControl
        segments={titles.map((label, value) => {
          // Turns zero into `undefined`, so the segment gets no count.
          const count = counts[value] || undefined;
          return {
            value,
            label,
            count,
            testID: `AppBarBottomSegmentedControl_${label}`,
            countTestID: `AppBarBottomSegmentedControl_TabNameWithCounter_${label}(${count})`,
          };
        })}
        selected={selectedIndex}
        onChanged={(index) => onChanged({ index })}
      />
      {badges.some((badge) => badge > 0) && (
        <View style={styles.badges}>
          {titles.map((title, index) => (
            <View key={title} style={styles.segment}>
              {/* An invisible copy of the title, so that the badge stands right after it. */}
              <AppText weight={600} numberOfLines={1} style={styles.unseen} aria-hidden>
                {title}
              </AppText>
              <View style={styles.badge}>
                <AppText
                  size="micro"
                  weight={600}
                  color={
                    index === selectedIndex ? "filterChipSelectedText" : "segmentedControlText"
                  }
                >
                  {badges[index] || ""}
                </AppText>
              </View>
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * A badge has no width and overflows visibly, so only its small margin shifts the title's copy
 * from the centre, however many digits it shows.
 */
const styles = StyleSheet.create({
  frame: { paddingHorizontal: 8, paddingBottom: 6 },
  badges: {
    ...StyleSheet.absoluteFill,
    flexDirection: "row",
    paddingHorizontal: 11,
    pointerEvents: "none",
  },
  segment: { flex: 1, flexDirection: "row", justifyContent: "center", paddingTop: 11 },
  unseen: { opacity: 0 },
  badge: { width: 0, overflow: "visible", marginTop: -6, marginStart: 2 },
});
