/*
 * Slides a page up from the bottom edge over a barrier, and takes it down again before telling the
 * owner. One animated value, shown, runs from 0 to 1 and drives both the sheet and the barrier's
 * darkness. The children's close function, a tap on the barrier, a swipe and the back button all
 * set isLeaving; an effect then brings shown back to 0 and calls onClosed. While isHeld is set,
 * only the children's own call closes the sheet.
 */
import { useIsFocused } from "@react-navigation/native";
import { type ReactNode, useEffect, useId, useRef, useState } from "react";
import { Animated, StyleSheet, useWindowDimensions, View } from "react-native";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { translate } from "@/core/localization/translate";
import type { SheetOptions } from "@/core/navigation/openPage";
import { useModalFocus } from "@/core/platform/useModalFocus";
import { useNativeDriver } from "@/core/platform/useNativeDriver";
import { useReducedMotion } from "@/core/platform/useReducedMotion";
import { watchBackButton } from "@/core/platform/watchBackButton";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { DialogTitleProvider } from "@/ui_kit/frames/dialogTitle";
import { curves } from "@/ui_kit/motion/curves";
import { useIsTappable } from "@/ui_kit/motion/useIsTappable";
import { useSwipeAway } from "@/ui_kit/motion/useSwipeAway";
import { ModalBarrier } from "./ModalBarrier";

interface Props extends SheetOptions {
  /** Called after the closing animation. */
  readonly onClosed: () => void;
  /**
   * The page gets a function that starts the closing animation; it must not count on being gone as
   * soon as that returns.
   */
  readonly children: (close: () => void) => ReactNode;
}

const arriving = { duration: 300, easing: curves.arrive };
const leaving = { duration: 200, easing: curves.leave };
const fading = { duration: 150 };

/**
 * The height of the area that drags the sheet: the grip and the page's header. Below them may be a list,
 * which scrolls.
 */
const pulledHeight = 68;

/** A page on a sheet that rises over the darkened screen. A tap beside it or a pull closes it. */
export function SheetFrame({ isTall, isHeld, onClosed, children }: Props) {
  const colors = useAppTheme();
  const { height } = useWindowDimensions();
  const [shown] = useState(() => new Animated.Value(0));
  const [isLeaving, setLeaving] = useState(false);
  // Kept in a ref: the swipe functions below read the latest layout when they are called, and a
  // new layout needs no new render.
  const place = useRef({ y: 0, height: 0 });
  const isReduced = useReducedMotion();
  const isFocused = useIsFocused();
  // Only the top layer handles the back button: an alert may have opened while the page was loading.
  const isOnTop = useNotifier(alertQueue, ({ alerts }) => isFocused && alerts.length === 0);
  const titleId = useId();
  const firstFocus = useModalFocus();
  const isTappable = useIsTappable();

  // biome-ignore lint/correctness/useExhaustiveDependencies: it comes once, and goes once.
  useEffect(() => {
    const usual = isLeaving ? leaving : arriving;
    // Reduced motion replaces both timings by the short fade.
    const way = { toValue: isLeaving ? 0 : 1, useNativeDriver, ...(isReduced ? fading : usual) };
    // isLeaving is the value from the render that started this animation, so the end of the
    // arrival doesn't call onClosed. A closing animation that was interrupted doesn't either, as
    // finished is then false.
    Animated.timing(shown, way).start(({ finished }) => finished && isLeaving && onClosed());
  }, [shown, isLeaving]);

  const close = () => setLeaving(true);
  useEffect(() => {
    // Works on the current state: an open, held sheet stays open (false or false), and one that is
    // already leaving goes on leaving. The returned function is the effect's cleanup, so the
    // watcher goes when the sheet is no longer on top.
    if (isOnTop) return watchBackButton(() => setLeaving((isLeaving) => isLeaving || !isHeld));
  }, [isOnTop, isHeld]);
  const { drag, panHandlers } = useSwipeAway({
    axis: "y",
    outwards: 1,
    length: () => place.current.height,
    // With the sheet's top at 300, a pull may start above 368; touches further down are left to
    // the page's content.
    canPullFrom: (y) => !isHeld && y < place.current.y + pulledHeight,
    onAway: close,
  });

  // In a window 800 high the sheet starts 800 below its place, is 400 below it when shown is 0.5,
  // and rests at 0. Reduced motion leaves this out: the sheet then fades in where it stands and
  // moves only with the finger.
  const way = shown.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  return (
    <View
      role="dialog"
      aria-modal
      aria-labelledby={titleId}
      accessibilityViewIsModal
      style={[styles.screen, isLeaving && styles.leaving]}
    >
      <Animated.View
        {...panHandlers}
        onLayout={({ nativeEvent }) => {
          place.current = nativeEvent.layout;
        }}
        style={[
          styles.sheet,
          isTall && styles.tall,
          !isTappable && styles.unread,
          { backgroundColor: colors.pageBackground, borderColor: colors.divider },
          isReduced && { opacity: shown },
          { transform: [{ translateY: isReduced ? drag : Animated.add(way, drag) }] },
        ]}
      >
        {!isHeld && <View style={[styles.grip, { backgroundColor: colors.sheetGripFill }]} />}
        <DialogTitleProvider value={{ id: titleId, ref: firstFocus }}>
          {children(close)}
        </DialogTitleProvider>
      </Animated.View>
      <ModalBarrier
        label={translate("SHELL.SHEET.CLOSE")}
        presence={shown}
        isEnabled={!isHeld && isTappable}
        onTap={close}
      />
    </View>
  );
}

/**
 * A sheet is as high as its page, up to 90% of the screen; a tall one takes the 90% whatever it
 * holds.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: "flex-end" },
  // A second tap during the closing animation would press a button twice.
  leaving: { pointerEvents: "none" },
  unread: { pointerEvents: "none" },
  sheet: {
    maxHeight: "90%",
    overflow: "hidden",
    borderTopWidth: 1,
    borderTopStartRadius: 20,
    borderTopEndRadius: 20,
  },
  tall: { height: "90%" },
  grip: { width: 40, height: 4, borderRadius: 2, marginVertical: 8, alignSelf: "center" },
});
