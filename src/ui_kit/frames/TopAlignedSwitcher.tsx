import { type ReactNode, useEffect, useState } from "react";
import { Animated, StyleSheet } from "react-native";
import { useNativeDriver } from "@/core/platform/useNativeDriver";
import { changeTime, curves } from "../motion/curves";

interface Props {
  /** When it changes, the new content replaces the old and fades in. */
  readonly contentKey: string;
  readonly children: ReactNode;
}

/** Fades from one state of a page to the next, such as from the skeleton to the content. */
export function TopAlignedSwitcher({ contentKey, children }: Props) {
  const [{ key, opacity }, setShown] = useState({ key: contentKey, opacity: opaque });
  if (key !== contentKey) setShown({ key: contentKey, opacity: new Animated.Value(0) });

  useEffect(() => {
    if (opacity === opaque) return;
    const fade = { toValue: 1, duration: changeTime, easing: curves.change, useNativeDriver };
    const motion = Animated.timing(opacity, fade);
    motion.start();
    return () => motion.stop();
  }, [opacity]);

  return (
    <Animated.View key={contentKey} style={[styles.frame, { opacity }]}>
      {children}
    </Animated.View>
  );
}

/** The first content is shown without a fade. */
const opaque = new Animated.Value(1);

const styles = StyleSheet.create({ frame: { flexGrow: 1, flexShrink: 1 } });
