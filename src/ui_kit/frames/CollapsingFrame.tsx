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
  /** The list's scroll offset. */
  readonly offset: Animated.Value;
  /** The height of the top, which covers the start of the list. */
  readonly topHeight: number;
  /**
   * For a list that adds its own padding for the top: the frame adds none until the returned disposer is
   * called.
   */
  readonly takeList: () => Disposer;
}

const Context = createContext<Frame | undefined>(undefined);

interface Props {
  readonly top: ReactNode;
  /** When it changes, the top is shown again. */
  readonly pageKey?: unknown;
  /** A `CollapsingList`, or other content. */
  readonly children: ReactNode;
}

/** A page whose top collapses on scrolling down, and returns on scrolling up. */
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
    // Ignores an iPhone's overscroll at the start, which would count as scrolling.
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

/** Lets a list collapse the top of the `CollapsingFrame` around it. */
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
