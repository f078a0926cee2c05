import { FlashList } from "@shopify/flash-list";
import { useCallback, useMemo, useState } from "react";
import { Animated, type ScrollViewProps, StyleSheet, View } from "react-native";
import { useNativeDriver } from "@/core/platform/useNativeDriver";
import type { StickyBarListProps } from "./StickyBarListProps";

/** A list below a top that scrolls away and a bar that stays. */
export function StickyBarList<Row>({ top, bar, ...list }: StickyBarListProps<Row>) {
  const [offset] = useState(() => new Animated.Value(0));
  const [topHeight, setTopHeight] = useState(0);
  const [barHeight, setBarHeight] = useState(0);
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

interface ScrollProps extends ScrollViewProps {
  readonly offset: Animated.Value;
}

/** Moves the value on the phone's own drawing thread: the bar never lags behind the finger. */
function TrackedScroll({ offset, onScroll, ...rest }: ScrollProps) {
  const track = useMemo(
    () =>
      Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], {
        useNativeDriver,
        listener: onScroll,
      }),
    [offset, onScroll],
  );
  return <Animated.ScrollView {...rest} onScroll={track} />;
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: "hidden" },
  bar: { position: "absolute", top: 0, start: 0, end: 0 },
});
