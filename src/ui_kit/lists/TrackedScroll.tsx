import { useMemo } from "react";
import { Animated, type ScrollViewProps } from "react-native";
import { useNativeDriver } from "@/core/platform/useNativeDriver";

interface Props extends ScrollViewProps {
  readonly offset: Animated.Value;
}

/**
 * A `ScrollView` that updates `offset` with the native driver: what depends on it never lags behind the
 * finger.
 */
export function TrackedScroll({ offset, onScroll, ...rest }: Props) {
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
