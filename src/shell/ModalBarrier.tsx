import { Animated, StyleSheet } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";

interface Props {
  /** What a tap does, for screen readers. */
  readonly label: string;
  /** From 0, hidden, to 1. */
  readonly presence: Animated.Value;
  readonly isEnabled?: boolean;
  readonly onTap: () => void;
}

/**
 * Darkens the page beneath; a tap closes what lies over it. Render it after that view: screen readers
 * then read this button last.
 */
export function ModalBarrier({ label, presence, isEnabled, onTap }: Props) {
  const { modalBarrier: backgroundColor } = useAppTheme();
  return (
    <Animated.View style={[styles.layer, { opacity: presence }]}>
      <CustomTapArea
        label={label}
        dimsOnPress={false}
        isEnabled={isEnabled}
        onTap={onTap}
        style={[StyleSheet.absoluteFill, { backgroundColor }]}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, zIndex: -1 } });
