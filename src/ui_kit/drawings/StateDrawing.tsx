/*
 * Draws an illustration as an SVG in the theme's colours and hands it to `RiveComponent`, which
 * shows it until the animation of the same name takes over. The accent is drawn last, so it lies
 * above the shapes and lines.
 */
import Svg, { Path } from "react-native-svg";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { type DrawingName, drawings } from "./drawings";
import { RiveComponent } from "./RiveComponent";

interface Props {
  readonly name: DrawingName;
}

/** An illustration that moves a little, once. */
export function StateDrawing({ name }: Props) {
  const { surface, mutedBorder, accent } = useAppTheme();
  // Gives all drawings one type, since `lines` can't be read from those that lack it, such as
  // `box`.
  const drawing: { shapes: string; lines?: string; accent: string } = drawings[name];
  return (
    <RiveComponent name={name} width={152} height={152}>
      <Svg
        width="100%"
        height="100%"
        viewBox="0 0 152 152"
        fill="none"
        stroke={mutedBorder}
        strokeWidth={3.5}
        strokeLinecap="round"
        strokeLinejoin="round"
      >
        <Path d={drawing.shapes} fill={surface} />
        {drawing.lines !== undefined && <Path d={drawing.lines} />}
        <Path d={drawing.accent} stroke={accent} />
      </Svg>
    </RiveComponent>
  );
}
