/*
 * Draws the round button at the bottom of the tour and spins its icon once on mounting. A single
 * animated value runs from 0 to 3 turns and is translated into degrees; only the icon rotates, not
 * the tap area around it. Players who prefer reduced motion get a still icon.
 */
import { useEffect, useState } from "react";
import { Animated, StyleSheet } from "react-native";
import { translate } from "@/core/localization/translate";
import { useNativeDriver } from "@/core/platform/useNativeDriver";
import { useReducedMotion } from "@/core/platform/useReducedMotion";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { curves } from "@/ui_kit/motion/curves";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { closeButton } from "../tourGeometry";

interface Props {
  readonly onTap: () => void;
}

/** Ends the tour. It turns three times when it appears. */
export function OnboardingCloseButton({ onTap }: Props) {
  const { greyButtonFill: backgroundColor } = useAppTheme();
  const isReduced = useReducedMotion();
  // Created once and kept for the button's lifetime: a new value on each render would throw the
  // rotation back to its beginning.
  const [turns] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // The value stays at 0, which is the upright icon.
    if (isReduced) return;
    const easing = curves.linear;
    const motion = Animated.timing(turns, { toValue: 3, duration: 600, easing, useNativeDriver });
    motion.start();
    return () => motion.stop();
  }, [turns, isReduced]);
  // Three turns of 360 degrees make 1080, so the icon ends upright, just as it began. At a steady
  // speed each turn takes 200 of the 600 ms, and at 1.5 the icon stands at 540 degrees, upside
  // down.
  const rotate = turns.interpolate({ inputRange: [0, 3], outputRange: ["0deg", "1080deg"] });
  return (
    <CustomTapArea
      label={translate("USER_ONBOARDING.BUTTON.CLOSE")}
      onTap={onTap}
      style={[styles.button, { backgroundColor }]}
    >
      <Animated.View style={{ transform: [{ rotate }] }}>
        <AppIcon name="close" color="greyButtonText" />
      </Animated.View>
    </CustomTapArea>
  );
}

/**
 * Half the size as radius makes the square a circle. Position and size come from tourGeometry.
 */
const styles = StyleSheet.create({
  button: {
    position: "absolute",
    bottom: closeButton.bottom,
    alignSelf: "center",
    width: closeButton.size,
    height: closeButton.size,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: closeButton.size / 2,
  },
});
