import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useLayoutEffect,
  useMemo,
  useState,
} from "react";
import { Animated, StyleSheet, View } from "react-native";
import type { Disposer } from "@/core/state/Disposer";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { useViewHeight } from "./useViewHeight";

interface Frame {
  /** How far the list is scrolled. */
  readonly offset: Animated.Value;
  /** What lies over the start of the list. */
  readonly topHeight: number;
  /** From now on a list leaves room for the top itself. */
  readonly takeList: () => Disposer;
}

const Context = createContext<Frame | undefined>(undefined);

interface Props {
  readonly top: ReactNode;
  /** Another page begins with the whole top. */
  readonly pageKey?: unknown;
  /** A `CollapsingList`, or what stands there without one. */
  readonly children: ReactNode;
}

/** A page whose top goes away while the player scrolls down, and is back with the first way up. */
export function CollapsingFrame({ top, pageKey, children }: Props) {
  const { pageBackground } = useAppTheme();
  const { height: topHeight, ...measured } = useViewHeight();
  const [lists, setLists] = useState(0);
  const [offset] = useState(() => new Animated.Value(0));

  // biome-ignore lint/correctness/useExhaustiveDependencies: the page is what matters.
  useEffect(() => offset.setValue(0), [offset, pageKey]);

  const frame = useMemo<Frame>(
    () => ({
      offset,
      topHeight,
      takeList() {
        setLists((count) => count + 1);
        return () => setLists((count) => count - 1);
      },
    }),
    [offset, topHeight],
  );
  const translateY = useMemo(() => {
    // A list that bounces at its start is not on its way down.
    const scrolled = offset.interpolate({
      inputRange: [0, 1],
      outputRange: [0, 1],
      extrapolateLeft: "clamp",
    });
    return Animated.multiply(Animated.diffClamp(scrolled, 0, topHeight), -1);
  }, [offset, topHeight]);
  return (
    <View style={styles.frame}>
      <View style={[styles.frame, lists === 0 && { paddingTop: topHeight }]}>
        <Context value={frame}>{children}</Context>
      </View>
      <Animated.View
        {...measured}
        style={[styles.top, { backgroundColor: pageBackground, transform: [{ translateY }] }]}
      >
        {top}
      </Animated.View>
    </View>
  );
}

/** For a list that scrolls the top of its `CollapsingFrame` away. */
export function useCollapsingTop(): Frame {
  const frame = useContext(Context);
  if (!frame) throw new Error("There is no CollapsingFrame around this list.");
  const { takeList } = frame;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for as long as the list is there.
  useLayoutEffect(() => takeList(), []);
  return frame;
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: "hidden" },
  top: { position: "absolute", top: 0, start: 0, end: 0 },
});
