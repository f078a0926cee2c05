import { useEffect } from "react";
import { Animated, StyleSheet } from "react-native";
import { alertQueue } from "@/core/feedback/AlertQueue";
import type { AlertRequest } from "@/core/feedback/showAlert";
import { announce } from "@/core/platform/announce";
import { useReducedMotion } from "@/core/platform/useReducedMotion";
import { WindowOverlay } from "@/core/platform/WindowOverlay";
import { watchBackButton } from "@/core/platform/watchBackButton";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AlertSystem } from "@/ui_kit/AlertSystem";
import { Presence } from "@/ui_kit/motion/Presence";

/** The alerts that wait for the player, over everything else. It belongs at the end of the app. */
export function AlertHost() {
  const alerts = useNotifier(alertQueue, (queue) => queue.alerts);
  useEffect(() => alertQueue.onFrameReady(), []);
  return (
    <Presence items={alerts}>
      {(alert, presence, isLeaving) => (
        <AlertLayer alert={alert} presence={presence} isLeaving={isLeaving} />
      )}
    </Presence>
  );
}

/** An alert is answered, not left. */
const stay = () => undefined;

interface LayerProps {
  readonly alert: AlertRequest;
  readonly presence: Animated.Value;
  readonly isLeaving: boolean;
}

function AlertLayer({ alert, presence, isLeaving }: LayerProps) {
  const { barrierColor = "modalBarrier", title, subtitle } = alert;
  const colors = useAppTheme();
  const isReduced = useReducedMotion();

  useEffect(() => {
    announce([title, subtitle].filter(Boolean).join(". "));
  }, [title, subtitle]);
  useEffect(() => (isLeaving ? undefined : watchBackButton(stay)), [isLeaving]);

  const way = presence.interpolate({ inputRange: [0, 1], outputRange: [isReduced ? 0 : 200, 0] });
  return (
    <WindowOverlay>
      <Animated.View
        accessibilityViewIsModal
        style={[
          styles.layer,
          { backgroundColor: colors[barrierColor], opacity: presence },
          isLeaving && styles.leaving,
        ]}
      >
        <Animated.View style={[styles.place, { transform: [{ translateY: way }] }]}>
          <AlertSystem alert={alert} onClose={() => alertQueue.close(alert)} />
        </Animated.View>
      </Animated.View>
    </WindowOverlay>
  );
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 40,
    paddingVertical: 64,
  },
  place: { maxWidth: "100%", maxHeight: "100%" },
  leaving: { pointerEvents: "none" },
});
