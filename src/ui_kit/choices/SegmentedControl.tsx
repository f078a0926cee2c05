/*
 * Shows equally wide tabs over a coloured thumb that slides to the selected one. The thumb
 * measures its own width, and its offset is that width times the animated index. The selection
 * belongs to the parent: a tap reports a value, and the thumb moves when `selected` changes.
 */
import { useState } from "react";
import { Animated, StyleSheet, View } from "react-native";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { useMotion } from "../motion/useMotion";
import { AppText } from "../text/AppText";

interface Props<Value> {
  readonly segments: readonly {
    /**
     * Must be unique, as it's the React key and identifies the selected segment.
     */
    readonly value: Value;
    readonly label: string;
    readonly count?: number;
    readonly testID?: string;
    readonly countTestID?: string;
  }[];
  readonly selected: Value;
  /**
   * Called on every tap, also for the segment that is already selected.
   */
  readonly onChanged: (value: Value) => void;
}

/** Two or three views of one page, side by side. */
export function SegmentedControl<Value extends string | number>(props: Props<Value>) {
  const { segments, selected, onChanged } = props;
  const colors = useAppTheme();
  // The thumb is placed at the start edge, which is on the right in a mirrored layout, so there it
  // has to move left.
  const direction = useIsRightToLeft() ? -1 : 1;
  // Zero until the first layout. Until then the thumb is transparent, because its offset would be
  // 0 whichever segment is selected.
  const [width, setWidth] = useState(0);
  // -1 if no segment has the selected value; then the thumb isn't rendered at all.
  const index = segments.findIndex(({ value }) => value === selected);
  const position = useMotion(index);
  // In a row 300 wide with three segments, the thumb is 100 wide. For index 2 it moves by 200, or
  // by -200 if mirrored.
  const translateX = Animated.multiply(position, direction * width);
  return (
    <View
      role="tablist"
      style={[
        styles.frame,
        { backgroundColor: colors.segmentedControlFill, borderColor: colors.divider },
      ]}
    >
      <View style={styles.row}>
        {index >= 0 && (
          <Animated.View
            onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
            style={[
              styles.thumb,
              {
                width: `${100 / segments.length}%`,
                backgroundColor: colors.filterChipSelectedFill,
              },
              { opacity: width > 0 ? 1 : 0, transform: [{ translateX }] },
            ]}
          />
        )}
        {segments.map(({ value, label, count, testID, countTestID }) => {
          const color = value === selected ? "filterChipSelectedText" : "segmentedControlText";
          return (
            <CustomTapArea
              key={value}
              role="tab"
              aria-selected={value === selected}
              hitSlop={{ top: 4, bottom: 4 }}
              onTap={() => onChanged(value)}
              style={styles.segment}
              testID={testID}
            >
              <AppText weight={600} color={color} numberOfLines={1} maxFontSizeMultiplier={1.2}>
                {label}
                {count !== undefined && (
                  <AppText color={color} testID={countTestID}>{` (${count})`}</AppText>
                )}
              </AppText>
            </CustomTapArea>
          );
        })}
      </View>
    </View>
  );
}

/**
 * The thumb fills the frame's inside: 42 less two borders of 1 and two paddings of 2 is 36. The
 * `hitSlop` of 4 on both sides makes the segments' touch area 44 high.
 */
const styles = StyleSheet.create({
  frame: { height: 42, padding: 2, borderWidth: 1, borderRadius: 10 },
  row: { flex: 1, flexDirection: "row" },
  thumb: { position: "absolute", top: 0, start: 0, height: 36, borderRadius: 8 },
  segment: { flex: 1, alignItems: "center", justifyContent: "center", paddingHorizontal: 8 },
});
