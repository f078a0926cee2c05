/*
 * Draws a striped ground with field lines on it, as a vector picture that fills its parent and is
 * cropped where the proportions differ. The name selects colours, lines and a camera position;
 * sizes that must look the same at every zoom are divided by the scale.
 */
import { memo } from "react";
import Svg, { G, Path, Rect } from "react-native-svg";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { findCardPicture } from "../swipe/cardPictures";

/**
 * The size of the drawing's own coordinate system, not pixels on the screen.
 */
const [width, height] = [374, 208];

/** A drawing of the game's field from above. */
export const SwipeCardPicture = memo(function SwipeCardPicture({
  name,
}: {
  readonly name: string;
}) {
  const { onImage } = useAppTheme();
  const { colors, lines, scale, turn, middle } = findCardPicture(name);
  const [ground, stripes] = colors;
  // The point of the field that lands in the picture's centre. The group's transforms apply from
  // right to left: move this point to the origin, scale, turn, then shift to the centre.
  const [x, y] = middle;
  // The group multiplies this by the scale again, so a stripe is always 60 units wide in the
  // picture: at scale 2 it is 30 here. Stripes start at odd multiples only, and the ground shows
  // in the equal gaps between them.
  const stripe = 60 / scale;
  return (
    <Svg
      width="100%"
      height="100%"
      viewBox={`0 0 ${width} ${height}`}
      preserveAspectRatio="xMidYMid slice"
      aria-hidden
    >
      <Rect width={width} height={height} fill={ground} />
      <G
        transform={`translate(${width / 2} ${height / 2}) rotate(${turn}) scale(${scale}) translate(${-x} ${-y})`}
      >
        {[-7, -5, -3, -1, 1, 3, 5, 7].map((place) => (
          <Rect
            key={place}
            x={place * stripe}
            y={-12 * stripe}
            width={stripe}
            height={24 * stripe}
            fill={stripes}
          />
        ))}
        <Path
          d={lines}
          fill="none"
          stroke={onImage}
          strokeWidth={3.5 / scale}
          strokeOpacity={0.9}
        />
      </G>
    </Svg>
  );
});
