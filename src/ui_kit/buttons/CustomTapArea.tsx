import { type ReactNode, useRef } from "react";
import {
  type GestureResponderEvent,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native";
import type { ColorRole } from "@/core/theme/colorRoles";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { PressFade } from "../motion/PressFade";
import { Spinner } from "../states/Spinner";
import { taps } from "./taps";

interface Props extends Omit<PressableProps, "style" | "children" | "onPress" | "disabled"> {
  /** What screen readers say; not needed where the content is a plain text. */
  readonly label?: string;
  /** Without an action the area does not react. */
  readonly onTap?: () => void;
  /**
   * False: a tap less than a second after the last one that counted is ignored, unless the player has
   * tapped elsewhere in between, as on an alert.
   */
  readonly allowsRapidTaps?: boolean;
  readonly dimsOnPress?: boolean;
  readonly isEnabled?: boolean;
  /** Shows the loading indicator. Taps still count: whoever minds them disables the area too. */
  readonly isLoading?: boolean;
  /** False: the loading indicator stands behind the faded content. */
  readonly loaderReplacesContent?: boolean;
  /** A ground for as long as the finger is down. */
  readonly highlight?: ColorRole;
  readonly style?: StyleProp<ViewStyle>;
  readonly children?: ReactNode;
}

const tapPause = 1000;
const ignore = () => undefined;

/** Everything that can be pressed: it fades to 70 % while the finger is down. */
export function CustomTapArea({
  label,
  onTap,
  allowsRapidTaps = true,
  dimsOnPress = true,
  isEnabled = true,
  isLoading = false,
  loaderReplacesContent = true,
  highlight,
  children,
  ...rest
}: Props) {
  const colors = useAppTheme();
  const area = useRef(undefined);
  const isActive = isEnabled && onTap !== undefined;

  const tap = (event?: GestureResponderEvent) => {
    const now = performance.now();
    const last = taps.latest;
    const isRapid = last?.area === area && now - last.time < tapPause;
    if (!allowsRapidTaps && isRapid) return;
    taps.add(area, now, event?.nativeEvent);
    onTap?.();
  };

  return (
    <PressFade
      role="button"
      aria-busy={isLoading || undefined}
      {...rest}
      aria-label={label}
      disabled={!isActive}
      onPress={tap}
      // VoiceOver would touch the middle of the area, and press whatever lies over that.
      onAccessibilityTap={isActive ? tap : ignore}
      dims={dimsOnPress}
      highlight={highlight && colors[highlight]}
    >
      {isLoading && (
        <View style={loaderReplacesContent ? styles.centred : styles.behind}>
          <Spinner />
        </View>
      )}
      {isLoading && !loaderReplacesContent && <View style={styles.faded}>{children}</View>}
      {!isLoading && children}
    </PressFade>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: "center", justifyContent: "center" },
  behind: { position: "absolute", top: 0, start: 0 },
  faded: { opacity: 0.7 },
});
