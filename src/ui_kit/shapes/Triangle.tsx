/*
 * Draws a filled triangle over the full width and height, pointing down unless `isUp` is set.
 */
import Svg, { Polygon } from "react-native-svg";
import type { ColorRole } from "@/core/theme/colorRoles";
import { useAppTheme } from "@/core/theme/useAppTheme";

interface Props {
  readonly width: number;
  readonly height: number;
  readonly color: ColorRole;
  readonly isUp?: boolean;
}

/** A small arrow that connects a box with what it refers to. */
export function Triangle({ width, height, color, isUp = false }: Props) {
  // These are y values, which grow downwards: for an upward arrow 8 high, the base is at 8 and the
  // tip at 0.
  const [base, tip] = isUp ? [height, 0] : [0, height];
  return (
    <Svg aria-hidden width={width} height={height} fill={useAppTheme()[color]}>
      <Polygon points={`0 ${base} ${width / 2} ${tip} ${width} ${base}`} />
    </Svg>
  );
}
