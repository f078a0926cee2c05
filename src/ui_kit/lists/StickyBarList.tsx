/*
 * Lays the bar over the list, not in it: the list's header holds the top and an empty space as
 * high as the bar, while a transform moves the bar itself with the scroll offset. Both heights
 * come from `onLayout`, so they are 0 until the first layout.
 */
import { FlashList } from "@shopify/flash-list";
import { useCallback, useMemo, useState } from "react";
import { Animated, type ScrollViewProps, StyleSheet, View } from "react-native";
import { useFabInset } from "../frames/FabFrame";
import type { StickyBarListProps } from "./StickyBarListProps";
import { TrackedScroll } from "./TrackedScroll";

/** A list with a top that scrolls away, and a sticky bar below that. */
export function StickyBarList<Row>({ top, bar, ...list }: StickyBarListProps<Row>) {
  const paddingBottom = useFabInset();
  const [offset] = useState(() => new Animated.Value(0));
  const [topHeight, setTopHeight] = useState(0);
  const [barHeight, setBarHeight] = useState(0);
  // With a top of 200, the bar is at 200 for offset 0, at 150 for 50, and at 0 from 200 on. The
  // left side isn't clamped: at -30 the bar is at 230 and follows the pull. `Math.max` keeps the
  // input range from being empty while the height is 0.
  const translateY = useMemo(
    () =>
      offset.interpolate({
        inputRange: [0, Math.max(1, topHeight)],
        outputRange: [topHeight, 0],
        extrapolateRight: "clamp",
      }),
    [offset, topHeight],
  );
  const renderScroll = useCallback(
    (props: ScrollViewProps) => <TrackedScroll {...props} offset={offset} />,
    [offset],
  );
  return (
    <View style={styles.frame}>
      <FlashList
        contentContainerStyle={{ paddingBottom }}
        {...list}
        renderScrollComponent={renderScroll}
        ListHeaderComponent={
          <>
            <View onLayout={({ nativeEvent }) => setTopHeight(nativeEvent.layout.height)}>
              {top}
            </View>
            <View style={{ height: barHeight }} />
          </>
        }
      />
      <Animated.View
        onLayout={({ nativeEvent }) => setBarHeight(nativeEvent.layout.height)}
        style={[styles.bar, { transform: [{ translateY }] }]}
      >
        {bar}
      </Animated.View>
    </View>
  );
}

/**
 * `overflow` cuts off the bar while a top taller than the frame pushes it out below.
 */
const styles = StyleSheet.create({
  frame: { flex: 1, overflow: "hidden" },
  bar: { position: "absolute", top: 0, start: 0, end: 0 },
});
