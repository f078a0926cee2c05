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
  /** For screen readers. Not needed if the content is plain text. */
  readonly label?: string;
  /** Without it, the area ignores taps. */
  readonly onTap?: () => void;
  /**
   * If false, ignores a tap less than a second after the last one, unless the player has tapped
   * elsewhere in between, as on an alert.
   */
  readonly allowsRapidTaps?: boolean;
  readonly dimsOnPress?: boolean;
  readonly isEnabled?: boolean;
  /** Shows a spinner. Taps still count: to prevent that, also set `isEnabled` to false. */
  readonly isLoading?: boolean;
  /** If false, the content stays visible, faded, with the spinner behind it. */
  readonly loaderReplacesContent?: boolean;
  /** Background while pressed. */
  readonly highlight?: ColorRole;
  readonly style?: StyleProp<ViewStyle>;
  readonly children?: ReactNode;
}

const tapPause = 1000;
const ignore = () => undefined;

/** The base of everything that can be pressed. It fades to 70 % while pressed. */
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
    if (onTap) taps.act(onTap);
  };

  return (
    <PressFade
      role="button"
      aria-busy={isLoading || undefined}
      {...rest}
      aria-label={label}
      disabled={!isActive}
      onPress={tap}
      // Handles VoiceOver's tap itself: by default VoiceOver touches the middle of the area, and so
      // presses whatever covers it.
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
