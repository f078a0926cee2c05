import Svg, { Path } from "react-native-svg";
import type { ColorRole } from "@/core/theme/colorRoles";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { partOfLine } from "./partOfLine";

interface Props {
  readonly width: number;
  readonly height: number;
  readonly color: ColorRole;
  /** From 0 to 1. */
  readonly share: number;
  readonly radius?: number;
  readonly thickness?: number;
}

/** Progress as the outline of a box, clockwise from the upper left corner. */
export function ProgressBorder(props: Props) {
  const { width, height, color, share, radius = 5, thickness = 1 } = props;
  const stroke = useAppTheme()[color];
  const [across, down] = [width - 2 * radius, height - 2 * radius];
  const arc = (x: number, y: number) => `a${radius} ${radius} 0 0 1 ${x * radius} ${y * radius}`;
  if (share <= 0) return null;
  return (
    <Svg aria-hidden width={width} height={height} fill="none" style={visible}>
      <Path
        d={`M${radius} 0h${across}${arc(1, 1)}v${down}${arc(-1, 1)}h${-across}${arc(-1, -1)}v${-down}${arc(1, -1)}`}
        stroke={stroke}
        strokeWidth={thickness}
        strokeLinecap="round"
        {...partOfLine(share, 2 * (across + down + Math.PI * radius))}
      />
    </Svg>
  );
}

/** Without it, the outer half of the line would be clipped. */
const visible = { overflow: "visible" } as const;
