import { createContext, type ReactNode, useContext, useEffect, useMemo, useState } from "react";
import {
  Animated,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  View,
} from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";

interface ListProps {
  /** Leaves room for what lies over the start of the list. */
  readonly contentContainerStyle: { readonly paddingTop: number };
  readonly scrollEventThrottle: number;
  readonly onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
}

const Context = createContext<ListProps | undefined>(undefined);

/** What a list within a `CollapsingFrame` takes, so that its scrolling moves the top away. */
export const useCollapsingTop = () => useContext(Context);

interface Props {
  readonly top: ReactNode;
  /** Another page begins with the whole top. */
  readonly pageKey: unknown;
  readonly children: ReactNode;
}

/** A page whose top goes away while the player scrolls down, and is back with the first way up. */
export function CollapsingFrame({ top, pageKey, children }: Props) {
  const { pageBackground } = useAppTheme();
  const [height, setHeight] = useState(0);
  const [offset] = useState(() => new Animated.Value(0));

  // biome-ignore lint/correctness/useExhaustiveDependencies: the page is what matters.
  useEffect(() => offset.setValue(0), [offset, pageKey]);

  const listProps = useMemo<ListProps>(
    () => ({
      contentContainerStyle: { paddingTop: height },
      scrollEventThrottle: 16,
      onScroll: ({ nativeEvent }) => offset.setValue(Math.max(0, nativeEvent.contentOffset.y)),
    }),
    [offset, height],
  );
  const translateY = useMemo(
    () => Animated.multiply(Animated.diffClamp(offset, 0, height), -1),
    [offset, height],
  );
  return (
    <View style={styles.frame}>
      <Context value={listProps}>{children}</Context>
      <Animated.View
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        style={[styles.top, { backgroundColor: pageBackground, transform: [{ translateY }] }]}
      >
        {top}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: "hidden" },
  top: { position: "absolute", top: 0, start: 0, end: 0 },
});
