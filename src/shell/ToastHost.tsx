/*
 * Draws the first toast in toastQueue on an overlay, and stays attached to the queue only while no
 * alert is open. The queue owns the list; Presence supplies the animated value with which a toast
 * comes and goes, and ToastLayer turns that into opacity and movement. A tap goes back to the
 * queue as a dismissal, which then reaches the screen through the list that ToastHost listens to.
 */
import { useEffect, useState } from "react";
import { Animated, StyleSheet } from "react-native";
import { SafeAreaProvider, SafeAreaView } from "react-native-safe-area-context";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { type ToastRequest, toastQueue } from "@/core/feedback/ToastQueue";
import { announce } from "@/core/platform/announce";
import { useReducedMotion } from "@/core/platform/useReducedMotion";
import { WindowOverlay } from "@/core/platform/WindowOverlay";
import { watchKeyboard } from "@/core/platform/watchKeyboard";
import { useNotifier } from "@/core/state/useNotifier";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { CustomToast } from "@/ui_kit/messages/CustomToast";
import { Presence } from "@/ui_kit/motion/Presence";
import { useIsTappable } from "@/ui_kit/motion/useIsTappable";

/** Shows the current toast above everything that is rendered before it: place it after the pages. */
export function ToastHost() {
  const toasts = useNotifier(toastQueue, (queue) => queue.toasts);
  const [isTyping, setTyping] = useState(false);
  // Players can't read a toast under an alert: its time starts once the alert has closed.
  const isCovered = useNotifier(alertQueue, ({ alerts }) => alerts.length > 0);
  // The result of attach serves as the effect's cleanup: an alert that opens detaches the host,
  // and the host attaches again once the last alert has gone.
  useEffect(() => (isCovered ? undefined : toastQueue.attach()), [isCovered]);
  useEffect(
    () => watchKeyboard({ onShown: () => setTyping(true), onHidden: () => setTyping(false) }),
    [],
  );
  // Presence is given one toast at most, so the next one has to wait until the first has left the
  // queue.
  return (
    <Presence items={toasts.slice(0, 1)} arrival={350}>
      {(toast, presence, isLeaving) => (
        <ToastLayer
          toast={toast}
          position={toast.position === "bottom" && isTyping ? "center" : toast.position}
          presence={presence}
          isLeaving={isLeaving}
        />
      )}
    </Presence>
  );
}

interface LayerProps {
  readonly toast: ToastRequest;
  /**
   * May differ from the toast's own position: a bottom toast moves to the centre while the
   * keyboard is up, which would cover it.
   */
  readonly position: ToastRequest["position"];
  readonly presence: Animated.Value;
  readonly isLeaving: boolean;
}

function ToastLayer({ toast, position, presence, isLeaving }: LayerProps) {
  const { message, type, title, card, onTap } = toast;
  const isReduced = useReducedMotion();
  const isTappable = useIsTappable();

  // A title "Goal" and a message "Well done" are read as "Goal. Well done"; without a title only
  // the message is. The effect depends on the two texts, so moving the toast doesn't announce it
  // again.
  useEffect(() => announce([title, message].filter(Boolean).join(". ")), [title, message]);

  // A toast without an action is dismissed by a tap too.
  const tap = () => {
    onTap?.();
    toastQueue.dismiss(toast);
  };

  // A top toast starts 40 above its place and a bottom one 40 below, so each comes from its own
  // edge. A centred toast only fades, as they all do with reduced motion.
  const distance = isReduced ? 0 : { top: -40, center: 0, bottom: 40 }[position];
  // At a presence of 0.5 a bottom toast is still 20 below its place.
  const way = presence.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] });
  return (
    <WindowOverlay>
      <SafeAreaProvider pointerEvents="box-none" style={styles.layer}>
        <SafeAreaView pointerEvents="box-none" style={[styles.screen, styles[position]]}>
          <Animated.View
            role="alert"
            style={[
              styles.toast,
              { opacity: presence, transform: [{ translateY: way }] },
              // A tap on a toast that has just appeared is meant for the page.
              (isLeaving || !isTappable) && styles.untouchable,
            ]}
          >
            <CustomTapArea dimsOnPress={false} onTap={tap}>
              {card ?? <CustomToast message={message} type={type} title={title} />}
            </CustomTapArea>
          </Animated.View>
        </SafeAreaView>
      </SafeAreaProvider>
    </WindowOverlay>
  );
}

/**
 * The toast fills the width up to 480, and is centred on wider screens.
 */
const styles = StyleSheet.create({
  // Taps beside the toast go to the page below. Browsers know `pointerEvents` only as a style.
  layer: { ...StyleSheet.absoluteFill, pointerEvents: "box-none" },
  screen: { flex: 1, alignItems: "center", paddingHorizontal: 8 },
  top: { justifyContent: "flex-start", paddingTop: 8 },
  center: { justifyContent: "center" },
  // Keeps clear of the main tab bar.
  bottom: { justifyContent: "flex-end", paddingBottom: 64 },
  toast: { width: "100%", maxWidth: 480 },
  untouchable: { pointerEvents: "none" },
});
