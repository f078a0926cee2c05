import type { ReactNode } from "react";
import { Animated, StyleSheet, View } from "react-native";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { colorFade, useFadingColor } from "../motion/useFadingColor";
import { useMotion } from "../motion/useMotion";
import { AppText } from "../text/AppText";

interface Props {
  readonly value: boolean;
  readonly onChanged?: (value: boolean) => void;
  readonly isEnabled?: boolean;
  /** Shown before the switch. */
  readonly label?: string;
  /** For screen readers, if there is no visible label. */
  readonly name?: string;
  readonly trailing?: ReactNode;
  /** Called on a tap instead of `onChanged`: the parent decides what happens. */
  readonly onTap?: () => void;
  readonly testID?: string;
}

const knobWay = 16;

/** A switch, for settings that apply at once. Controlled: the parent holds the value. */
export function CustomSwitchWidget(props: Props) {
  const { value, onChanged, isEnabled = true, label, name = label, trailing, onTap } = props;
  const colors = useAppTheme();
  const track = useFadingColor(colors[value ? "switchActiveTrack" : "switchInactiveTrack"]);
  // "On" is on the right in every language, though a mirrored layout begins there.
  const start = useIsRightToLeft() ? -knobWay : 0;
  const translateX = useMotion(value ? start + knobWay : start);
  const knob = colors[value ? "toggleActiveGradientStart" : "toggleInactiveGradientStart"];
  return (
    <CustomTapArea
      role="switch"
      testID={props.testID}
      aria-checked={value}
      label={name}
      isEnabled={isEnabled}
      hitSlop={{ top: 10, bottom: 10, left: 2, right: 2 }}
      onTap={onTap ?? (() => onChanged?.(!value))}
      style={styles.row}
    >
      {Boolean(label) && (
        <AppText
          color={isEnabled ? "textPrimary" : "textSecondary"}
          style={styles.label}
          testID={`CustomSwitchWidget_${label}_(isEnabled=${value})`}
        >
          {label}
        </AppText>
      )}
      <Animated.View
        style={[styles.track, colorFade, { backgroundColor: track }, !isEnabled && styles.faded]}
      >
        <Animated.View
          style={[styles.knob, { backgroundColor: knob, transform: [{ translateX }] }]}
        />
      </Animated.View>
      {trailing !== undefined && <View style={styles.trailing}>{trailing}</View>}
    </CustomTapArea>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  label: { flex: 1 },
  track: { width: 40, height: 24, padding: 2, borderRadius: 12 },
  faded: { opacity: 0.3 },
  knob: { width: 20, height: 20, borderRadius: 10 },
  trailing: { flexShrink: 1 },
});
