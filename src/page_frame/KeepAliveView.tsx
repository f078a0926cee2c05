import type { ReactNode } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { PausedWhenHidden } from "./PausedWhenHidden";

interface Props {
  readonly isShown: boolean;
  /** Pass the same element each time: showing and hiding the view then doesn't re-render it. */
  readonly children: ReactNode;
}

/**
 * Keeps a view mounted, as the player left it, while another one covers it. Until it's back, its updates
 * wait.
 */
export const KeepAliveView = ({ isShown, children }: Props) => (
  <View aria-hidden={!isShown} style={[styles.view, !isShown && styles.hidden]}>
    <PausedWhenHidden isSeen={isShown}>{children}</PausedWhenHidden>
  </View>
);

// Makes browsers draw the view on a separate layer, so that it can be shown and hidden quickly. React
// Native's types don't know `willChange`.
const ownLayer = { willChange: "opacity" } as ViewStyle;

const styles = StyleSheet.create({
  view: { ...StyleSheet.absoluteFill, ...ownLayer },
  // Not `display: none`: its lists would lose their size and scroll position.
  hidden: { opacity: 0, zIndex: -1 },
});
