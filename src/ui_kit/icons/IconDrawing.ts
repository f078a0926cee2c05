/** An icon on a grid of 24. All its SVG paths have the same stroke. */
export interface IconDrawing {
  /** Closed paths. Lightly filled if the icon is active. */
  readonly shapes?: string;
  /** Open paths, and closed ones that are never filled. */
  readonly lines?: string;
  /** Mirrored for languages read from right to left. */
  readonly isDirectional?: true;
  /** Always fully filled. */
  readonly isSolid?: true;
}

export const circle = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0z`;

/** A filled dot, drawn with short strokes. */
export const dot = (x: number, y: number) => `M${x - 0.3} ${y}h.6M${x} ${y - 0.3}v.6`;

/** A solid dot twice as large. */
export const bigDot = (x: number, y: number) => `${circle(x, y, 1.2)}${dot(x, y)}`;

/** The circle of all round icons. */
export const ball = circle(12, 12, 8.3);
