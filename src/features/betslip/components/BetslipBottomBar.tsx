import { type ReactNode, useContext, useEffect, useMemo, useState } from "react";
import { Animated, StyleSheet, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { useNativeDriver } from "@/core/platform/useNativeDriver";
import { useReducedMotion } from "@/core/platform/useReducedMotion";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { PausedWhenHidden } from "@/page_frame/PausedWhenHidden";
import { curves } from "@/ui_kit/motion/curves";
import { BetslipController } from "../BetslipController";
import { betslipBars } from "./sheet/betslipBars";

interface Props {
  /** Otherwise there is only that of quick bet, and the page rests while the slip is open. */
  readonly hasBar?: boolean;
  /** A page with prices. */
  readonly children: ReactNode;
}

const rising = { toValue: 1, duration: 300, easing: curves.arrive, useNativeDriver };
const fading = { toValue: 1, duration: 150, useNativeDriver };

/** Puts the slip's bar at the foot of a page. While the open slip lies over the page, it rests. */
export function BetslipBottomBar({ hasBar = true, children }: Props) {
  const { sheet } = useController(BetslipController);
  const viewState = useNotifier(sheet, ({ viewState }) => viewState);
  // What was opened from the slip lies over it.
  const [openings] = useState(sheet.openings);
  const isCovered = useNotifier(sheet, (it) => it.coversPage && it.openings > openings);
  // Whoever bets with each tap has to see it, and how to stop it.
  const bar = hasBar || viewState === "quickDud" ? betslipBars[viewState] : undefined;
  const insets = useContext(SafeAreaInsetsContext);
  const isReduced = useReducedMotion();
  const [shown] = useState(() => new Animated.Value(bar ? 1 : 0));

  // The page gives it room once it has risen: until then nothing is laid out anew.
  const [settled, setSettled] = useState(bar);
  if (settled && settled !== bar) setSettled(undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it rises once.
  useEffect(() => {
    if (!bar) return shown.setValue(0);
    if (settled === bar) return;
    const motion = Animated.timing(shown, isReduced ? fading : rising);
    motion.start(({ finished }) => finished && setSettled(bar));
    return () => motion.stop();
  }, [shown, bar]);

  const height = (bar?.height ?? 0) + (insets?.bottom ?? 0);
  // It keeps clear of the phone's lower edge for the page, too.
  const hasRoom = bar !== undefined && settled === bar;
  const pageInsets = useMemo(
    () => (insets && hasRoom ? { ...insets, bottom: 0 } : insets),
    [insets, hasRoom],
  );
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  return (
    <PausedWhenHidden isSeen={!isCovered}>
      <View style={styles.frame}>
        <SafeAreaInsetsContext value={pageInsets}>
          <View style={[styles.page, hasRoom && { marginBottom: height }]}>{children}</View>
        </SafeAreaInsetsContext>
        {bar && (
          <Animated.View
            style={[
              styles.bar,
              { height },
              isReduced ? { opacity: shown } : { transform: [{ translateY }] },
            ]}
          >
            <bar.Content />
          </Animated.View>
        )}
      </View>
    </PausedWhenHidden>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: "hidden" },
  page: { flex: 1 },
  bar: { position: "absolute", bottom: 0, start: 0, end: 0 },
});
