import type { ReactNode } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { PausedWhenHidden } from "./PausedWhenHidden";

interface Props {
  readonly isShown: boolean;
  /** Made once, so that to show and to hide it doesn't draw it. */
  readonly children: ReactNode;
}

/** Keeps a view as the player left it while another one lies over it. Meanwhile it rests. */
export const KeepAliveView = ({ isShown, children }: Props) => (
  <View aria-hidden={!isShown} style={[styles.view, !isShown && styles.hidden]}>
    <PausedWhenHidden isSeen={isShown}>{children}</PausedWhenHidden>
  </View>
);

// Browsers keep the picture of what may change so. React Native's types don't know of it.
const ownLayer = { willChange: "opacity" } as ViewStyle;

const styles = StyleSheet.create({
  view: { ...StyleSheet.absoluteFill, ...ownLayer },
  // Without `display: none`, its lists keep their size and their place.
  hidden: { opacity: 0, zIndex: -1 },
});
