import { type ComponentProps, useEffect, useState } from "react";
import { Animated, ScrollView, StyleSheet } from "react-native";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import { useNativeDriver } from "@/core/platform/useNativeDriver";
import { useReducedMotion } from "@/core/platform/useReducedMotion";
import { curves } from "../motion/curves";
import { AppText } from "./AppText";

interface Props extends Omit<ComponentProps<typeof AppText>, "children" | "numberOfLines"> {
  readonly text: string;
}

/** Between the end of the text and its next beginning. */
const gap = 40;
const msPerPoint = 30;

/** A text on one line. One that is too long for it runs past, again and again. */
export function MarqueeText({ text, ...look }: Props) {
  const [lineWidth, setLineWidth] = useState(0);
  const [textWidth, setTextWidth] = useState(0);
  const [progress] = useState(() => new Animated.Value(0));
  const isReduced = useReducedMotion();
  const direction = useIsRightToLeft() ? 1 : -1;
  const way = textWidth + gap;
  const isRunning = textWidth > lineWidth && !isReduced;

  useEffect(() => {
    if (!isRunning) return;
    const duration = Math.trunc(way * msPerPoint);
    const lap = { toValue: 1, duration, easing: curves.linear, useNativeDriver };
    const motion = Animated.loop(Animated.timing(progress, lap));
    motion.start();
    return () => {
      motion.stop();
      progress.setValue(0);
    };
  }, [isRunning, way, progress]);

  const translateX = progress.interpolate({
    inputRange: [0, 1],
    outputRange: [0, direction * way],
  });
  return (
    <ScrollView
      horizontal
      // Where nothing may move by itself, the player moves it.
      scrollEnabled={isReduced}
      showsHorizontalScrollIndicator={false}
      onLayout={({ nativeEvent }) => setLineWidth(nativeEvent.layout.width)}
      style={styles.line}
    >
      <Animated.View style={[styles.texts, { transform: [{ translateX }] }]}>
        <AppText
          {...look}
          numberOfLines={1}
          onLayout={({ nativeEvent }) => setTextWidth(nativeEvent.layout.width)}
        >
          {text}
        </AppText>
        {isRunning && (
          <AppText {...look} aria-hidden numberOfLines={1}>
            {text}
          </AppText>
        )}
      </Animated.View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  line: { flexGrow: 0 },
  texts: { flexDirection: "row", gap },
});
