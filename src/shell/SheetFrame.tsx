import { type ReactNode, useEffect, useRef, useState } from "react";
import { Animated, Easing, Pressable, StyleSheet, useWindowDimensions, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useNativeDriver } from "@/core/platform/useNativeDriver";
import { useReducedMotion } from "@/core/platform/useReducedMotion";
import { useAppTheme } from "@/core/theme/useAppTheme";

interface Props {
  /** As high as its content; otherwise as high as a sheet can be. */
  readonly isShort?: boolean;
  /** The sheet has left the screen. */
  readonly onClosed: () => void;
  readonly children: (close: () => void) => ReactNode;
}

const arriving = { duration: 300, easing: Easing.bezier(0, 0, 0.2, 1) };
const leaving = { duration: 200, easing: Easing.bezier(0.4, 0, 1, 1) };
const fading = { duration: 150 };

/** A page on a sheet: it rises over the darkened screen; a tap beside it sends it away. */
export function SheetFrame({ isShort, onClosed, children }: Props) {
  const colors = useAppTheme();
  const { height } = useWindowDimensions();
  const [shown] = useState(() => new Animated.Value(0));
  const isLeaving = useRef(false);
  const isReduced = useReducedMotion();

  // biome-ignore lint/correctness/useExhaustiveDependencies: it arrives once.
  useEffect(() => {
    const way = isReduced ? fading : arriving;
    Animated.timing(shown, { toValue: 1, useNativeDriver, ...way }).start();
  }, [shown]);

  const close = () => {
    if (isLeaving.current) return;
    isLeaving.current = true;
    const way = isReduced ? fading : leaving;
    Animated.timing(shown, { toValue: 0, useNativeDriver, ...way }).start(onClosed);
  };

  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  return (
    <View style={styles.screen}>
      <Animated.View style={[StyleSheet.absoluteFill, { opacity: shown }]}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={translate("SHELL.SHEET.CLOSE")}
          style={[StyleSheet.absoluteFill, { backgroundColor: colors.modalBarrier }]}
          onPress={close}
        />
      </Animated.View>
      <Animated.View
        accessibilityViewIsModal
        style={[
          styles.sheet,
          !isShort && styles.tall,
          { backgroundColor: colors.pageBackground, borderColor: colors.divider },
          isReduced ? { opacity: shown } : { transform: [{ translateY }] },
        ]}
      >
        <View style={[styles.grip, { backgroundColor: colors.sheetGripFill }]} />
        {children(close)}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: "flex-end" },
  sheet: {
    maxHeight: "90%",
    overflow: "hidden",
    borderTopWidth: 1,
    borderTopStartRadius: 20,
    borderTopEndRadius: 20,
  },
  tall: { height: "90%" },
  grip: { width: 40, height: 4, borderRadius: 2, marginVertical: 8, alignSelf: "center" },
});
