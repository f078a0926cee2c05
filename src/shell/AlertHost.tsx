/*
 * Draws each alert of a queue in an overlay of its own, with the last one on top and the others
 * covered. `Presence` keeps an alert on screen while it fades out, after the queue has dropped it.
 * The back button, a tap beside the box and the alert's own buttons all end in `queue.close`. Taps
 * count only once `useIsTappable` allows them, so that a quick second tap can't answer an alert
 * that has just appeared or been laid open.
 */
import { useEffect, useEffectEvent } from "react";
import { Animated, StyleSheet, useWindowDimensions } from "react-native";
import { type AlertQueue, alertQueue } from "@/core/feedback/AlertQueue";
import type { AlertRequest } from "@/core/feedback/showAlert";
import { useReducedMotion } from "@/core/platform/useReducedMotion";
import { WindowOverlay } from "@/core/platform/WindowOverlay";
import { watchBackButton } from "@/core/platform/watchBackButton";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { SitePopup } from "@/features/notices/popups/components/SitePopup";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { CoverableView } from "@/ui_kit/frames/CoverableView";
import { AlertSystem } from "@/ui_kit/messages/AlertSystem";
import { Presence } from "@/ui_kit/motion/Presence";
import { useIsTappable } from "@/ui_kit/motion/useIsTappable";

/** Shows the queued alerts above everything that is rendered before it: place it after the pages. */
export function AlertHost({ queue = alertQueue }: { readonly queue?: AlertQueue }) {
  const alerts = useNotifier(queue, ({ alerts }) => alerts);
  // Waits for the first render to be committed, and runs again if another queue is passed.
  useEffect(() => queue.onFrameReady(), [queue]);
  return (
    <Presence items={alerts}>
      {(alert, presence, isLeaving) => (
        <AlertLayer
          alert={alert}
          presence={presence}
          isLeaving={isLeaving}
          isOnTop={alert === alerts.at(-1)}
          onClose={() => queue.close(alert)}
        />
      )}
    </Presence>
  );
}

interface LayerProps {
  readonly alert: AlertRequest;
  readonly presence: Animated.Value;
  readonly isLeaving: boolean;
  /**
   * False for a leaving alert, too, as it is no longer in the queue: the one beneath is on top at
   * once, while the fade still runs.
   */
  readonly isOnTop: boolean;
  readonly onClose: () => void;
}

function AlertLayer({ alert, presence, isLeaving, isOnTop, onClose }: LayerProps) {
  // The alert's own `onLeft` wins; a popup's `onClosed` is used only if there is none. The tap
  // area below looks at `alert.onLeft` alone, so a popup's `onClosed` serves the back button but
  // adds no tap area.
  const { barrierColor = "modalBarrier", popup, onLeft = popup?.onClosed } = alert;
  const colors = useAppTheme();
  const isReduced = useReducedMotion();
  // At a height of 390, the padding of 8 leaves 374 for the box, where 64 would leave 262. A popup
  // keeps its own 32, as its style comes later in the list.
  const isPhoneTurned = useWindowDimensions().height < 480;
  const isTappable = useIsTappable(isOnTop);

  // With `onLeft`, the back button works from the start. Otherwise it has to wait like a tap, and
  // needs a button that it can stand in for.
  const canGoBack = onLeft !== undefined || (isTappable && isClosedByButton(alert));
  const leave = () => {
    // The press ends here even if the alert stays: it isn't passed on to the page beneath.
    if (!canGoBack) return;
    // Runs while the alert is still in the queue, unlike a button's `onPressed`, which runs after
    // it has been closed.
    onLeft?.();
    onClose();
  };
  // Sees the latest props and state, although the effect that calls it subscribes only once.
  const onBack = useEffectEvent(leave);
  // Subscribes once. A new subscription would take the back button from the alert on top.
  useEffect(() => (isLeaving ? undefined : watchBackButton(() => onBack())), [isLeaving]);

  // The box rises into place: 200 below it at 0, 100 at 0.5, and 0 at 1. With reduced motion it
  // stays put, and only the opacity changes.
  const way = presence.interpolate({ inputRange: [0, 1], outputRange: [isReduced ? 0 : 200, 0] });
  return (
    <WindowOverlay>
      {/* A closing alert's buttons can't be pressed again. */}
      <CoverableView isCovered={!isOnTop} accessibilityViewIsModal style={styles.frame}>
        <Animated.View
          style={[
            styles.layer,
            { backgroundColor: colors[barrierColor], opacity: presence },
            isPhoneTurned && styles.lowLayer,
            popup && styles.popupLayer,
            isLeaving && styles.leaving,
          ]}
        >
          {alert.onLeft && (
            // For touch only: keyboards and screen readers use the buttons.
            <CustomTapArea
              aria-hidden
              tabIndex={-1}
              dimsOnPress={false}
              isEnabled={isTappable}
              onTap={leave}
              style={StyleSheet.absoluteFill}
            />
          )}
          <Animated.View
            style={[
              styles.place,
              popup && styles.popup,
              !isTappable && styles.unread,
              { transform: [{ translateY: way }] },
            ]}
          >
            {popup ? (
              <SitePopup popup={popup} onClose={onClose} />
            ) : (
              <AlertSystem alert={alert} isLow={isPhoneTurned} onClose={onClose} />
            )}
          </Animated.View>
        </Animated.View>
      </CoverableView>
    </WindowOverlay>
  );
}

/**
 * Whether "Not now", or the last button, does nothing but close the alert: then the back button may,
 * too.
 */
const isClosedByButton = ({ actions }: AlertRequest) =>
  actions.some(
    (action) =>
      (action.closesDialog ?? true) &&
      !action.onPressed &&
      (action.style === "cancel" || action === actions.at(-1)),
  );

/**
 * `leaving` lets touches through the whole layer to what lies beneath. `unread` switches off just
 * the box, so the layer around it still catches them.
 */
const styles = StyleSheet.create({
  frame: { ...StyleSheet.absoluteFill, pointerEvents: "box-none" },
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 40,
    paddingVertical: 64,
  },
  lowLayer: { paddingVertical: 8 },
  popupLayer: { paddingHorizontal: 8, paddingVertical: 32 },
  place: { maxWidth: "100%", maxHeight: "100%" },
  popup: { width: "100%", alignItems: "center" },
  leaving: { pointerEvents: "none" },
  unread: { pointerEvents: "none" },
});
