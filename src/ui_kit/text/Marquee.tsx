import { type ReactNode, useEffect, useState } from "react";
import { Animated, ScrollView, StyleSheet, View } from "react-native";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import { useNativeDriver } from "@/core/platform/useNativeDriver";
import { useReducedMotion } from "@/core/platform/useReducedMotion";
import { curves } from "../motion/curves";

interface Props {
  readonly children: ReactNode;
  /** The distance between two repetitions. */
  readonly gap?: number;
  readonly msPerPoint: number;
  /** Scrolls even if the content fits. */
  readonly isEndless?: boolean;
  /** Set it while the text isn't visible. */
  readonly isPaused?: boolean;
}

/** Scrolls its content sideways in a loop if it's too wide. */
export function Marquee(props: Props) {
  const { children, gap = 0, msPerPoint, isEndless = false, isPaused = false } = props;
  const [lineWidth, setLineWidth] = useState(0);
  const [width, setWidth] = useState(0);
  const [progress] = useState(() => new Animated.Value(0));
  const isReduced = useReducedMotion();
  const direction = useIsRightToLeft() ? 1 : -1;
  const way = width + gap;
  // Wait for the measurement: with a width of 0, the loop below would never fill the line.
  const isMeasured = width > 0 && lineWidth > 0;
  const isRunning = isMeasured && (isEndless || width > lineWidth) && !isReduced;
  const copies = isRunning ? Math.ceil(lineWidth / way) : 0;

  useEffect(() => {
    if (!isRunning || isPaused) return;
    const duration = Math.trunc(way * msPerPoint);
    const lap = { toValue: 1, duration, easing: curves.linear, useNativeDriver };
    const motion = Animated.loop(Animated.timing(progress, lap));
    motion.start();
    return () => {
      motion.stop();
      progress.setValue(0);
    };
  }, [isRunning, isPaused, way, msPerPoint, progress]);

  const translateX = progress.interpolate({
    inputRange: [0, 1],
    outputRange: [0, direction * way],
  });
  return (
    <ScrollView
      horizontal
      // With reduced motion, the player can scroll it instead.
      scrollEnabled={isReduced}
      showsHorizontalScrollIndicator={false}
      onLayout={({ nativeEvent }) => setLineWidth(nativeEvent.layout.width)}
      style={styles.line}
    >
      <Animated.View style={[styles.copies, { gap, transform: [{ translateX }] }]}>
        <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>{children}</View>
        {Array.from({ length: copies }, (_, copy) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike.
          <View key={copy} aria-hidden>
            {children}
          </View>
        ))}
      </Animated.View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  line: { flexGrow: 0 },
  copies: { flexDirection: "row" },
});
