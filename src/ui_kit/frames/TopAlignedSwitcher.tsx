import { type ReactNode, useEffect, useState } from "react";
import { Animated, StyleSheet } from "react-native";
import { useNativeDriver } from "@/core/platform/useNativeDriver";
import { changeTime, curves } from "../motion/curves";

interface Props {
  /** Another key is another content: it fades in where the former one was. */
  readonly contentKey: string;
  readonly children: ReactNode;
}

/** Leads from a skeleton to what it stood for, from one state of a page to the next. */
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

/** What is there from the start doesn't fade in. */
const opaque = new Animated.Value(1);

const styles = StyleSheet.create({ frame: { flexGrow: 1, flexShrink: 1 } });
