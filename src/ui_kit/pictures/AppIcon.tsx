/*
 * Draws a named icon from path data in a 24 x 24 box, coloured by theme role. Closed shapes can be
 * filled, lines are only stroked, and directional icons are mirrored in right-to-left layouts.
 */
import { memo } from "react";
import Svg, { Path } from "react-native-svg";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import type { ColorRole } from "@/core/theme/colorRoles";
import { useAppTheme } from "@/core/theme/useAppTheme";
import type { IconDrawing } from "../icons/IconDrawing";
import { type IconName, iconDrawings } from "../icons/iconDrawings";

export type { IconName } from "../icons/iconDrawings";

interface Props {
  readonly name: IconName;
  readonly size?: number;
  readonly color?: ColorRole;
  /** Filled lightly, for the current page or something switched on. */
  readonly isActive?: boolean;
  readonly testID?: string;
}

const activeFill = 0.22;
const unshrinking = { flexShrink: 0 };
/**
 * Maps x to 24 - x and leaves y alone: a point at 5 moves to 19, so the mirrored icon stays inside
 * the box.
 */
const turnedRound = "matrix(-1 0 0 1 24 0)";

/** One of our own icons. Hidden from screen readers: its parent needs a label. */
export const AppIcon = memo(function AppIcon({
  name,
  size = 24,
  color = "iconPrimary",
  isActive = false,
  testID,
}: Props) {
  const stroke = useAppTheme()[color];
  const isRightToLeft = useIsRightToLeft();
  const { shapes = "", lines = "", isDirectional, isSolid }: IconDrawing = iconDrawings[name];
  const transform = isDirectional && isRightToLeft ? turnedRound : undefined;
  // A filled path also inherits the stroke, so the second path then needs just the lines, and is
  // left out if there are none. Unfilled, shapes and lines are stroked together as one path.
  const isFilled = shapes !== "" && (isActive || isSolid === true);
  return (
    <Svg
      testID={testID}
      aria-hidden
      width={size}
      height={size}
      viewBox="0 0 24 24"
      fill="none"
      stroke={stroke}
      strokeWidth={size <= 16 ? 2 : 1.75}
      strokeLinecap="round"
      strokeLinejoin="round"
      style={unshrinking}
    >
      {isFilled && (
        <Path
          d={shapes}
          transform={transform}
          fill={stroke}
          fillOpacity={isSolid ? 1 : activeFill}
        />
      )}
      {(lines !== "" || !isFilled) && (
        <Path d={isFilled ? lines : shapes + lines} transform={transform} />
      )}
    </Svg>
  );
});
