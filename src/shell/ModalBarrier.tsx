import { Animated, StyleSheet } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";

interface Props {
  /** What a tap does, for screen readers. */
  readonly label: string;
  /** From 0, out of sight, to 1. */
  readonly presence: Animated.Value;
  readonly isEnabled?: boolean;
  readonly onTap: () => void;
}

/** Darkens the page beneath. It follows what it lies under: nobody wants to hear of the way out first. */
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
