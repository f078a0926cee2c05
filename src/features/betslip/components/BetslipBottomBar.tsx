import { type ReactNode, useCallback, useContext, useEffect, useMemo, useState } from "react";
import { Animated, StyleSheet, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { useNativeDriver } from "@/core/platform/useNativeDriver";
import { useReducedMotion } from "@/core/platform/useReducedMotion";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { PausedWhenHidden } from "@/page_frame/PausedWhenHidden";
import { AutoplayContext } from "@/ui_kit/carousel/useAutoplay";
import { curves } from "@/ui_kit/motion/curves";
import { BetslipController } from "../BetslipController";
import { betslipBars } from "./sheet/betslipBars";

interface Props {
  /** False: the slip's bar is left out, and only that of quick bet appears. */
  readonly hasBar?: boolean;
  /** A page with prices. */
  readonly children: ReactNode;
}

const rising = { toValue: 1, duration: 300, easing: curves.arrive, useNativeDriver };
const fading = { toValue: 1, duration: 150, useNativeDriver };

/**
 * Wraps a page with prices: shows the slip's bar at its bottom, and pauses its updates while the open
 * slip covers it.
 */
export function BetslipBottomBar({ hasBar = true, children }: Props) {
  const { sheet } = useController(BetslipController);
  const viewState = useNotifier(sheet, ({ viewState }) => viewState);
  // A page that was opened from the slip lies above it, so it isn't covered.
  const [openings] = useState(sheet.openings);
  const isCovered = useNotifier(sheet, (it) => it.coversPage && it.openings > openings);
  // With quick bet on, another price could slide under the finger.
  const mayMove = useCallback(() => sheet.viewState !== "quickDud", [sheet]);
  // Always shown while quick bet is on: players must see that each tap places a bet, and how to stop it.
  const bar = hasBar || viewState === "quickDud" ? betslipBars[viewState] : undefined;
  const insets = useContext(SafeAreaInsetsContext);
  const isReduced = useReducedMotion();
  const [shown] = useState(() => new Animated.Value(bar ? 1 : 0));

  // The page makes room for the bar only after its animation, so that there is no layout during it.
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
  // The bar already covers the bottom inset, so the page gets none.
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
          <View style={[styles.page, hasRoom && { marginBottom: height }]}>
            <AutoplayContext value={mayMove}>{children}</AutoplayContext>
          </View>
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
