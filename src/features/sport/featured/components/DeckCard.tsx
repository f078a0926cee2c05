import type { ReactNode } from "react";
import { Animated, StyleSheet } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CoverableView } from "@/ui_kit/frames/CoverableView";
import { useMotion } from "@/ui_kit/motion/useMotion";
import { type CardFlight, useCardFlight } from "./useCardFlight";

interface Props extends CardFlight {
  /** How many cards lie above it. */
  readonly depth: number;
  readonly children: ReactNode;
}

/**
 * How much each card is scaled down from the one in front of it, and by how many px it sticks out at the
 * top.
 */
const [shrinking, rise] = [0.05, 8];

/**
 * One card of a stack. Only the top one can be dragged: it fades towards the side that skips it, and
 * gets an outline towards the side that adds it.
 */
export function DeckCard({ depth, children, ...flight }: Props) {
  const { positiveProgress } = useAppTheme();
  const { drag, toEnd, panHandlers } = useCardFlight(flight);
  const lying = useMotion(depth);
  const below = {
    translateY: Animated.multiply(lying, -rise),
    scale: Animated.add(1, Animated.multiply(lying, -shrinking)),
  };
  const wayOut = flight.width / 2;
  const decided = Animated.multiply(drag.x, toEnd / wayOut);
  const isTop = depth === 0;
  return (
    <Animated.View
      style={[
        styles.card,
        { transform: [{ translateY: below.translateY }, { scale: below.scale }] },
      ]}
    >
      <Animated.View
        {...(isTop && panHandlers)}
        style={[
          styles.whole,
          {
            opacity: decided.interpolate({
              inputRange: [-1, 0],
              outputRange: [0.4, 1],
              extrapolate: "clamp",
            }),
            transform: [
              ...drag.getTranslateTransform(),
              // Tilts slightly, like a card held at its lower edge.
              {
                rotate: drag.x.interpolate({
                  inputRange: [-3000, 3000],
                  outputRange: ["-1rad", "1rad"],
                }),
              },
            ],
          },
        ]}
      >
        <CoverableView isCovered={!isTop} style={styles.whole}>
          {children}
        </CoverableView>
        <Animated.View
          style={[
            styles.outline,
            {
              borderColor: positiveProgress,
              opacity: decided.interpolate({
                inputRange: [0, 1],
                outputRange: [0, 1],
                extrapolate: "clamp",
              }),
            },
          ]}
        />
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: { ...StyleSheet.absoluteFill, transformOrigin: "top" },
  // A mouse would select the words of the card that it drags.
  whole: { flex: 1, userSelect: "none" },
  outline: {
    ...StyleSheet.absoluteFill,
    borderWidth: 2,
    borderRadius: 5,
    pointerEvents: "none",
  },
});
