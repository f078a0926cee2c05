/*
 * Lays a tappable shade over the page for as long as the controller's `coversPage` holds, and lets
 * Presence drive its opacity as it comes and goes. A tap calls `close`, which ends chat and menu
 * alike.
 */
import { Animated, StyleSheet } from "react-native";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { Presence } from "@/ui_kit/motion/Presence";
import { ChatWidgetController } from "../ChatWidgetController";

/**
 * Presence takes a list, so the single barrier is an array with one item.
 */
const barrier = [{}];
const none = [] as const;

/** Darkens the page below an open chat, or below the menu. A tap there closes them. */
export function ChatBarrier() {
  const { modalBarrier: backgroundColor } = useAppTheme();
  const chat = useController(ChatWidgetController);
  // A chat that is held doesn't count, so the page to which it has led isn't darkened.
  const isThere = useController(ChatWidgetController, ({ coversPage }) => coversPage);
  return (
    <Presence items={isThere ? barrier : none}>
      {(_, presence, isLeaving) => (
        <Animated.View
          style={[
            StyleSheet.absoluteFill,
            { backgroundColor, opacity: presence },
            isLeaving && styles.leaving,
          ]}
          testID="ChatBarrier"
        >
          {/* For touch only: keyboards and screen readers use the button. */}
          <CustomTapArea
            aria-hidden
            tabIndex={-1}
            dimsOnPress={false}
            onTap={() => chat.close()}
            style={StyleSheet.absoluteFill}
          />
        </Animated.View>
      )}
    </Presence>
  );
}

/**
 * While the barrier fades out, taps already reach the page below.
 */
const styles = StyleSheet.create({ leaving: { pointerEvents: "none" } });
