import { Animated, StyleSheet, View } from "react-native";
import { AppText } from "@/ui_kit/text/AppText";
import { useWheel, wheelRowHeight } from "./useWheel";
import { wheelFrame } from "./wheelFrame";

interface Props {
  /** The unit of the numbers, such as hours, for screen readers. */
  readonly name: string;
  readonly count: number;
  readonly value: number;
  readonly onChosen: (value: number) => void;
}

/** How many numbers are visible above the chosen one, and as many below it. */
const rowsBeside = 2;

const twoDigits = (value: number) => String(value).padStart(2, "0");

/** Numbers on a wheel: a swipe turns it, a tap brings one to the middle. After the last comes the first. */
export function NumberWheel({ name, ...wheel }: Props) {
  const { turn, row, numberOf, choose, step, panHandlers } = useWheel(wheel);
  // One more at each end becomes visible while the wheel turns.
  const rows = Array.from({ length: 2 * rowsBeside + 3 }, (_, i) => row - rowsBeside - 1 + i);
  return (
    <View
      {...panHandlers}
      {...wheelFrame(step)}
      accessible
      tabIndex={0}
      role="slider"
      aria-label={name}
      aria-valuemin={0}
      aria-valuemax={wheel.count - 1}
      aria-valuenow={wheel.value}
      accessibilityActions={[{ name: "increment" }, { name: "decrement" }]}
      onAccessibilityAction={({ nativeEvent }) =>
        step(nativeEvent.actionName === "increment" ? 1 : -1)
      }
      style={styles.wheel}
    >
      <Animated.View style={{ transform: [{ translateY: Animated.multiply(turn, -1) }] }}>
        {rows.map((one) => (
          <AppText
            key={one}
            size={one === row ? "display" : "headline"}
            weight={one === row ? 600 : 400}
            color={one === row ? "textPrimary" : "textSecondary"}
            // Larger digits wouldn't be centred in their rows.
            maxFontSizeMultiplier={1}
            onPress={() => choose(one)}
            style={[styles.row, { top: (one + rowsBeside) * wheelRowHeight }]}
          >
            {twoDigits(numberOf(one))}
          </AppText>
        ))}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  wheel: { width: 64, height: (2 * rowsBeside + 1) * wheelRowHeight, overflow: "hidden" },
  row: {
    position: "absolute",
    width: "100%",
    height: wheelRowHeight,
    lineHeight: wheelRowHeight,
    textAlign: "center",
  },
});
