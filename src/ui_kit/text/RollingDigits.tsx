import { useEffect, useState } from "react";
import { Animated, StyleSheet, useWindowDimensions, View } from "react-native";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import { useNativeDriver } from "@/core/platform/useNativeDriver";
import type { ColorRole } from "@/core/theme/colorRoles";
import { type FontWeight, type TextSize, textSizes, textStyle } from "@/core/theme/typography";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { curves } from "../motion/curves";

interface Props {
  readonly size?: TextSize;
  readonly weight?: FontWeight;
  readonly color?: ColorRole;
  readonly before: string;
  /** The new amount, formatted; `before` and `after` are the texts around it. */
  readonly number: string;
  readonly after: string;
  /** The digits of the former and of the new amount, without anything between them. */
  readonly from: string;
  readonly to: string;
  readonly duration: number;
  readonly onEnd: () => void;
}

/** Repeats the 0 at the end, so that the strip can loop without a jump. */
const strip = "0\n1\n2\n3\n4\n5\n6\n7\n8\n9\n0";

/**
 * The animation of `AmountText`: each digit turns like the wheel of a counter, the last one the fastest.
 */
export function RollingDigits(props: Props) {
  const { size = "body", weight, color = "textPrimary", before, number, after } = props;
  const { from, to, duration, onEnd } = props;
  const colors = useAppTheme();
  // Amounts are written from left to right in every language.
  const flexDirection = useIsRightToLeft() ? "row-reverse" : "row";
  const scale = Math.min(useWindowDimensions().fontScale, 1.2);
  const [progress] = useState(() => new Animated.Value(0));

  // biome-ignore lint/correctness/useExhaustiveDependencies: it rolls once.
  useEffect(() => {
    const roll = { toValue: 1, duration, easing: curves.linear, useNativeDriver };
    const motion = Animated.timing(progress, roll);
    motion.start(({ finished }) => finished && onEnd());
    return () => motion.stop();
  }, [progress]);

  const height = textSizes[size].lineHeight * scale;
  const fontSize = textSizes[size].fontSize * scale;
  const style = [textStyle(size, weight), { color: colors[color], fontSize, lineHeight: height }];
  const text = (key: string, content: string) => (
    <Animated.Text key={key} allowFontScaling={false} style={style}>
      {content}
    </Animated.Text>
  );

  let place = to.length;
  const characters = [...number].map((character, index) => {
    if (!/\d/.test(character)) return text(`${index}`, character);
    place -= 1;
    const outputRange = [wheelAt(from, place), wheelAt(to, place)];
    const wheel = progress.interpolate({ inputRange: [0, 1], outputRange });
    const translateY = Animated.multiply(Animated.modulo(wheel, 10), -height);
    return (
      <View key={`wheel ${place}`} style={[styles.window, { height }]}>
        <Animated.Text allowFontScaling={false} style={[...style, { transform: [{ translateY }] }]}>
          {strip}
        </Animated.Text>
      </View>
    );
  });
  return (
    <View aria-hidden style={[styles.row, { flexDirection }]}>
      {text("before", before)}
      {characters}
      {text("after", after)}
    </View>
  );
}

/** How far a digit's wheel has turned: the number made of this digit and up to eight before it. */
const wheelAt = (digits: string, place: number): number =>
  Number(digits.slice(0, Math.max(0, digits.length - place)).slice(-9));

const styles = StyleSheet.create({
  // Aligned with the start of the static text, whose box may be wider than its letters.
  row: { position: "absolute", top: 0, start: 0 },
  window: { overflow: "hidden" },
});
