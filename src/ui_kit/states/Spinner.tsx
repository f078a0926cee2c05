/*
 * Draws a faint ring with a rounded quarter arc on top, and lets `Spinning` turn both.
 */
import Svg, { Circle, Path } from "react-native-svg";
import type { ColorRole } from "@/core/theme/colorRoles";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { Spinning } from "../motion/Spinning";

interface Props {
  /**
   * The line scales along with the size: 2 of 16 units become 4.5 at a size of 36.
   */
  readonly size?: number;
  readonly color?: ColorRole;
}

/** Use a size of 16 in buttons, and 36 in place of content. */
export function Spinner({ size = 36, color = "iconSecondary" }: Props) {
  const stroke = useAppTheme()[color];
  return (
    <Spinning>
      <Svg width={size} height={size} viewBox="0 0 16 16" fill="none" stroke={stroke} aria-hidden>
        <Circle cx={8} cy={8} r={7} strokeWidth={2} strokeOpacity={0.3} />
        <Path d="M8 1a7 7 0 0 1 7 7" strokeWidth={2} strokeLinecap="round" />
      </Svg>
    </Spinning>
  );
}
