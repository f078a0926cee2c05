/*
 * Draws one step as a dot with a dashed line above and below. The first step has no line above,
 * the last none below. Steps stacked without a gap look connected, since their lines run to the
 * edges.
 */
import Svg, { Circle, Line } from "react-native-svg";
import type { ColorRole } from "@/core/theme/colorRoles";
import { useAppTheme } from "@/core/theme/useAppTheme";

interface Props {
  readonly height: number;
  readonly color: ColorRole;
  readonly isFirst?: boolean;
  readonly isLast?: boolean;
  readonly isFilled?: boolean;
}

/**
 * The dot's centre is 20 from the top whatever the height. With a radius of 4, the lines stop at
 * 16 and go on at 24.
 */
const [width, middle] = [10, 20];

/** A step of a timeline, with dashes to its neighbours. */
export function TimelineDot(props: Props) {
  const { height, color, isFirst = false, isLast = false, isFilled = false } = props;
  const stroke = useAppTheme()[color];
  const dashes = { x1: width / 2, x2: width / 2, strokeDasharray: [2, 3] };
  return (
    <Svg aria-hidden width={width} height={height} fill="none" stroke={stroke}>
      {!isFirst && <Line {...dashes} y1={0} y2={middle - 4} />}
      {!isLast && <Line {...dashes} y1={middle + 4} y2={height} />}
      <Circle cx={width / 2} cy={middle} r={4} fill={isFilled ? stroke : "none"} />
    </Svg>
  );
}
