/*
 * Draws a hexagon's outline, or the first part of it as progress. The corners are computed from
 * the size, their distances add up to the outline's length, and `partOfLine` turns share and
 * length into a dash pattern.
 */
import Svg, { Polygon } from "react-native-svg";
import type { ColorRole } from "@/core/theme/colorRoles";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { partOfLine } from "./partOfLine";

interface Props {
  readonly width: number;
  readonly height: number;
  readonly color: ColorRole;
  /** With more padding and a thicker line. */
  readonly isLarge?: boolean;
  /** The visible share of the outline, from 0 to 1. */
  readonly share?: number;
}

type Point = readonly [x: number, y: number];

export function HexagonBadge({ width, height, color, isLarge = false, share = 1 }: Props) {
  const stroke = useAppTheme()[color];
  const corners = (isLarge ? largeCorners : smallCorners)(width, height);
  // The modulo closes the shape: corner 5 is paired with corner (5 + 1) % 6 = 0.
  const length = corners.reduce(
    (sum, corner, index) => sum + distance(corner, corners[(index + 1) % corners.length] ?? corner),
    0,
  );
  // Comes after the hook, which has to run on every render.
  if (share <= 0.001) return null;
  return (
    <Svg aria-hidden width={width} height={height} fill="none">
      <Polygon
        points={corners.join(" ")}
        stroke={stroke}
        strokeWidth={isLarge ? 5 : 3}
        strokeLinejoin="round"
        {...partOfLine(share, length)}
      />
    </Svg>
  );
}

const distance = ([x1, y1]: Point, [x2, y2]: Point) => Math.hypot(x2 - x1, y2 - y1);

/**
 * Clockwise from the top middle, where the visible share begins. Another order would move that
 * start.
 */
const largeCorners = (w: number, h: number): readonly Point[] => [
  [w / 2, 20],
  [w - 6, h * 0.23],
  [w - 6, h * 0.74],
  [w / 2, h - 25],
  [6, h * 0.74],
  [6, h * 0.23],
];

const smallCorners = (w: number, h: number): readonly Point[] => [
  [w / 2, 4],
  [w - 5, h * 0.2],
  [w - 5, h * 0.775],
  [w / 2, h - 7.5],
  [5, h * 0.775],
  [5, h * 0.2],
];
