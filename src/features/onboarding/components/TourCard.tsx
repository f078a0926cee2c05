/*
 * Shows a modal card with a drawing, a title, a text and the buttons passed as children. It takes
 * its place in the layout at once but is transparent until `delay` has passed, and then fades in
 * within 200 ms. The texts scroll when there's little height, while the buttons stay outside the
 * scrolling part and so remain within reach.
 */
import { type ReactNode, useEffect, useState } from "react";
import { Animated, ScrollView, StyleSheet, View } from "react-native";
import { useModalFocus } from "@/core/platform/useModalFocus";
import { useNativeDriver } from "@/core/platform/useNativeDriver";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { StateDrawing } from "@/ui_kit/drawings/StateDrawing";
import { useFloatingShadow } from "@/ui_kit/frames/useFloatingShadow";
import { curves } from "@/ui_kit/motion/curves";
import { AppText } from "@/ui_kit/text/AppText";

interface Props {
  /**
   * Serves as the heading and also as the dialog's accessible name.
   */
  readonly title: string;
  readonly text: string;
  /** The distance from the screen's sides. */
  readonly margin: number;
  readonly radius: number;
  /** In ms, before it appears. */
  readonly delay?: number;
  /** The card's buttons. */
  readonly children: ReactNode;
}

/** A card with a drawing of a shaken phone, over the dimmed page. */
export function TourCard({ title, text, margin, radius, delay = 0, children }: Props) {
  const { dialogFill: backgroundColor } = useAppTheme();
  const shadow = useFloatingShadow();
  // The focus target is the block of texts rather than a button. Its `tabIndex` of -1 lets code
  // focus it without making it a stop for the Tab key.
  const first = useModalFocus();
  // The initializer runs once, so later renders keep the same animated value and don't make the
  // card transparent again.
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const easing = curves.arrive;
    const arrival = { toValue: 1, duration: 200, delay, easing, useNativeDriver };
    const motion = Animated.timing(opacity, arrival);
    motion.start();
    // Stops a fade that is still waiting or running when the card unmounts or `delay` changes.
    return () => motion.stop();
  }, [opacity, delay]);
  return (
    <View style={[styles.place, { paddingHorizontal: margin }]}>
      {/* On a low screen, this space shrinks in favour of the card. */}
      <View style={styles.above} />
      <Animated.View
        role="dialog"
        aria-modal
        aria-label={title}
        style={[styles.card, shadow, { backgroundColor, borderRadius: radius, opacity }]}
      >
        <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
          <StateDrawing name="shaken" />
          <View ref={first} accessible tabIndex={-1} style={styles.texts}>
            <AppText size="headline" weight={700} role="heading" style={styles.centred}>
              {title}
            </AppText>
            <AppText weight={500} color="textSecondary" style={styles.centred}>
              {text}
            </AppText>
          </View>
        </ScrollView>
        <View style={styles.buttons}>{children}</View>
      </Animated.View>
    </View>
  );
}

/**
 * `box-none` lets taps beside the card reach what lies beneath. The space above shrinks with a
 * factor of 1 and the card with just 0.01, so the space gives way almost entirely before the card
 * does.
 */
const styles = StyleSheet.create({
  place: { ...StyleSheet.absoluteFill, paddingVertical: 16, pointerEvents: "box-none" },
  above: { flexBasis: "28%", flexShrink: 1 },
  card: { flexShrink: 0.01, maxHeight: "100%", padding: 16, gap: 16 },
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { alignItems: "center" },
  texts: { gap: 4, marginTop: 16 },
  centred: { textAlign: "center" },
  buttons: { gap: 8 },
});
