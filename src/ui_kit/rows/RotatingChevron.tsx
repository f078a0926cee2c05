import { Animated } from "react-native";
import type { ColorRole } from "@/core/theme/colorRoles";
import { useMotion } from "../motion/useMotion";
import { AppIcon } from "../pictures/AppIcon";

interface Props {
  readonly isOpen: boolean;
  readonly color?: ColorRole;
}

/** The arrow of a section that opens: it points up while the section is open. */
export function RotatingChevron({ isOpen, color = "iconSecondary" }: Props) {
  const turn = useMotion(isOpen ? 1 : 0);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ["0deg", "180deg"] });
  return (
    <Animated.View style={{ transform: [{ rotate }] }}>
      <AppIcon name="chevronDown" size={12} color={color} />
    </Animated.View>
  );
}
