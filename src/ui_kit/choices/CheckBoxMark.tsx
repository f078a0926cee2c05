/*
 * Draws a bordered square with an animated tick, and leaves taps and the checkbox role to the
 * components around it.
 */
import { Animated, StyleSheet } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { curves } from "../motion/curves";
import { useMotion } from "../motion/useMotion";
import { AppIcon } from "../pictures/AppIcon";

interface Props {
  readonly isSelected: boolean;
  readonly isEnabled?: boolean;
  readonly testID?: string;
}

const linear = { curve: curves.linear };

/** The square of a checkbox. Not interactive. */
export function CheckBoxMark({ isSelected, isEnabled = true, testID }: Props) {
  const colors = useAppTheme();
  // One animated value drives both opacity and scale, so the tick fades and grows together. At 0
  // it's invisible but still rendered.
  const tick = useMotion(isSelected ? 1 : 0, linear);
  // A theme key, used only while the box is enabled. A disabled one has the `inactiveBorder`
  // colour, selected or not.
  const border = isSelected ? "accentIcon" : "iconSecondary";
  return (
    <Animated.View
      testID={testID}
      style={[styles.square, { borderColor: colors[isEnabled ? border : "inactiveBorder"] }]}
    >
      <Animated.View style={{ opacity: tick, transform: [{ scale: tick }] }}>
        <AppIcon name="check" size={14} color="accentIcon" />
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  square: {
    width: 20,
    height: 20,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1.5,
    borderRadius: 2,
  },
});
