/*
 * Turns `isOpen` into a list of one item or none for `Presence`, which keeps the drawer drawn
 * while it closes. The layer's position is the sum of two animated values: how far the menu has
 * come in, and how far a finger has dragged it. A tap on the barrier, a swipe and the back button
 * only call `onClose`; the drawer leaves once the parent sets `isOpen` to false.
 */
import { type ReactNode, useEffect, useId } from "react";
import { Animated, StyleSheet, useWindowDimensions } from "react-native";
import { translate } from "@/core/localization/translate";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import { useModalFocus } from "@/core/platform/useModalFocus";
import { useReducedMotion } from "@/core/platform/useReducedMotion";
import { watchBackButton } from "@/core/platform/watchBackButton";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { DialogTitleProvider } from "@/ui_kit/frames/dialogTitle";
import { Presence } from "@/ui_kit/motion/Presence";
import { useSwipeAway } from "@/ui_kit/motion/useSwipeAway";
import { ModalBarrier } from "../ModalBarrier";

interface Props {
  readonly isOpen: boolean;
  readonly onClose: () => void;
  readonly children: ReactNode;
}

/**
 * Both lists live outside the component, so that each render passes on the same array and item
 * instead of new ones.
 */
const drawer = [{}];
const none = [] as const;

/**
 * A menu that slides in from the start edge of the screen. A tap beside it, a swipe or the back button
 * closes it.
 */
export const DrawerFrame = ({ isOpen, onClose, children }: Props) => (
  <Presence items={isOpen ? drawer : none}>
    {(_, presence, isLeaving) => (
      <DrawerLayer presence={presence} isLeaving={isLeaving} onClose={onClose}>
        {children}
      </DrawerLayer>
    )}
  </Presence>
);

interface LayerProps extends Omit<Props, "isOpen"> {
  /** From 0, hidden, to 1. */
  readonly presence: Animated.Value;
  /**
   * True during the closing animation, when the layer takes no touches and no longer watches the
   * back button.
   */
  readonly isLeaving: boolean;
}

function DrawerLayer({ presence, isLeaving, onClose, children }: LayerProps) {
  const { pageBackground: backgroundColor } = useAppTheme();
  const isReduced = useReducedMotion();
  // Nine tenths of the window, up to 480: a window of 400 gives 360, and one of 600 gives 480
  // instead of 540.
  const width = Math.min(useWindowDimensions().width * 0.9, 480);
  // The sign of a move off the screen: to the left, or to the right in right-to-left languages.
  const outwards = useIsRightToLeft() ? 1 : -1;
  const { drag, panHandlers } = useSwipeAway({
    axis: "x",
    outwards,
    length: () => width,
    onAway: onClose,
  });
  // Names the dialog: the provider below hands this id to the heading inside the menu.
  const titleId = useId();
  const firstFocus = useModalFocus();

  useEffect(() => {
    if (isLeaving) return;
    // Reopened during its closing animation, the menu may still be where the finger let go of it.
    drag.setValue(0);
    // The returned function removes the watcher as soon as the menu starts to leave, so a second
    // press can't call `onClose` again.
    return watchBackButton(onClose);
  }, [isLeaving, onClose, drag]);

  // With a width of 360 in a left-to-right language, a presence of 0 gives -360, 0.5 gives -180
  // and 1 gives 0. With reduced motion this is left out: the layer fades, and only the drag moves
  // the panel.
  const way = presence.interpolate({ inputRange: [0, 1], outputRange: [outwards * width, 0] });
  return (
    <Animated.View
      role="dialog"
      aria-modal
      aria-labelledby={titleId}
      accessibilityViewIsModal
      style={[
        StyleSheet.absoluteFill,
        isLeaving && styles.leaving,
        isReduced && { opacity: presence },
      ]}
      {...panHandlers}
    >
      <Animated.View
        style={[
          styles.panel,
          { width, backgroundColor },
          { transform: [{ translateX: isReduced ? drag : Animated.add(way, drag) }] },
        ]}
      >
        <DialogTitleProvider value={{ id: titleId, ref: firstFocus }}>
          {children}
        </DialogTitleProvider>
      </Animated.View>
      <ModalBarrier label={translate("LEFT_DRAWER.CLOSE")} presence={presence} onTap={onClose} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  panel: { position: "absolute", top: 0, bottom: 0, start: 0 },
  leaving: { pointerEvents: "none" },
});
