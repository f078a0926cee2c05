/*
 * Moves the list down with the finger, refreshes if it is let go far enough down, and holds the
 * list open under a spinner until the refresh ends. watchPull reports the finger's way,
 * usePulledRefresh tells refreshes after a pull from background ones, and one animated offset
 * carries the content through both phases.
 */
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { Animated, StyleSheet, View } from "react-native";
import { changeTime, curves } from "../motion/curves";
import { watchPull } from "../motion/watchPull";
import { Spinner } from "../states/Spinner";
import type { PullToRefreshProps } from "./PullToRefresh";
import { usePulledRefresh } from "./usePulledRefresh";

/** The list's offset in points while it refreshes. Pulled further than this, it refreshes on release. */
const restingAt = 48;

/** Pull-to-refresh, as a list's `refreshControl`. React Native for the web has none. */
export function PullToRefresh(props: PullToRefreshProps) {
  const { progressViewOffset: top = 0, style, children } = props;
  const [isRefreshing, refresh] = usePulledRefresh(props.isRefreshing, props.onRefresh);
  const frame = useRef<View>(null);
  const [offset] = useState(() => new Animated.Value(0));
  const [isPulled, setPulled] = useState(false);

  // The spinner goes only when a slide back to 0 has finished. A slide that is cut short by a new
  // pull or another slide reports finished as false and leaves the flag alone.
  const settle = (toValue: number) =>
    Animated.timing(offset, {
      toValue,
      duration: changeTime,
      easing: curves.change,
      useNativeDriver: false,
    }).start(({ finished }) => finished && setPulled(toValue > 0));

  const onPull = useEffectEvent((way: number) => {
    if (isRefreshing) return;
    setPulled(true);
    offset.setValue(way / 2);
  });
  // The list follows at half the finger's way, so 96 is just enough for 48. The slide to 0 starts
  // in either case; if the refresh begins, the effect below replaces it with one to the resting
  // offset.
  const onRelease = useEffectEvent((way: number) => {
    if (isRefreshing) return;
    if (way / 2 >= restingAt) refresh();
    settle(0);
  });
  // Attached once, on mount. The effect events still see the current isRefreshing.
  useEffect(() => watchPull(frame.current, { onPull, onRelease }), []);

  const onRefreshing = useEffectEvent(() => settle(isRefreshing ? restingAt : 0));
  // biome-ignore lint/correctness/useExhaustiveDependencies: the flag decides when.
  useEffect(() => onRefreshing(), [isRefreshing]);

  return (
    <View ref={frame} style={[styles.frame, style]}>
      {(isPulled || isRefreshing) && (
        <View style={[styles.spinner, { top }]}>
          <Spinner size={20} />
        </View>
      )}
      <Animated.View style={[styles.content, { transform: [{ translateY: offset }] }]}>
        {children}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flexGrow: 1, flexShrink: 1, overflow: "hidden" },
  content: { flexGrow: 1, flexShrink: 1 },
  spinner: {
    position: "absolute",
    start: 0,
    end: 0,
    height: restingAt,
    alignItems: "center",
    justifyContent: "center",
  },
});
