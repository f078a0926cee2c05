/** An icon on the grid of 24: path texts, all stroked alike. */
export interface IconDrawing {
  /** Closed shapes. An active icon fills them lightly. */
  readonly shapes?: string;
  /** Everything else. */
  readonly lines?: string;
  /** Turned round where people read from right to left. */
  readonly isDirectional?: true;
  /** Filled whole, active or not. */
  readonly isSolid?: true;
}

export const circle = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0z`;

/** A solid dot, made of strokes like all the rest. */
export const dot = (x: number, y: number) => `M${x - 0.3} ${y}h.6M${x} ${y - 0.3}v.6`;

/** A solid dot twice as large. */
export const bigDot = (x: number, y: number) => `${circle(x, y, 1.2)}${dot(x, y)}`;

/** The outline of every round icon. */
export const ball = circle(12, 12, 8.3);
