import type { DrawingName } from "../../src/ui_kit/drawings/drawings";

/** Values by second. */
type Track = Readonly<Record<number, number>>;

/** How some parts of a drawing move together. */
export interface Motion {
  /** Such as "accent" for all of it, or "shapes 1" for the second shape. */
  readonly parts: readonly string[];
  /** The point that they turn and scale around. */
  readonly around?: readonly [x: number, y: number];
  /** Whether all other parts cover them. */
  readonly isBehind?: boolean;
  /** Whether they keep their speed between two values, instead of easing from one to the next. */
  readonly isEven?: boolean;
  readonly tracks: {
    /** The distance from their place. */
    readonly x?: Track;
    readonly y?: Track;
    /** In degrees. */
    readonly rotation?: Track;
    readonly scaleY?: Track;
    readonly opacity?: Track;
    /** The share of each line that is drawn. */
    readonly trimEnd?: Track;
  };
}

/** The accent's line disappears, and is drawn anew. */
const redrawn: Motion = {
  parts: ["accent"],
  tracks: { trimEnd: { 0.3: 1, 0.7: 0, 0.9: 0, 1.9: 1 } },
};

/** The finish line runs around the track once, in two seconds. */
function runLap(): Motion {
  const [straight, bend] = [22, 25 * Math.PI];
  const legs = [
    { length: straight, x: straight },
    { length: bend, rotation: -180 },
    { length: 2 * straight, x: -2 * straight },
    { length: bend, rotation: -180 },
    { length: straight, x: straight },
  ];
  const lap = legs.reduce((sum, { length }) => sum + length, 0);
  const tracks = { x: {} as Record<number, number>, rotation: {} as Record<number, number> };
  const steps = 40;
  for (let step = 0; step <= steps; step++) {
    const time = step / steps;
    let [x, rotation, way] = [0, 0, lap * time * time * (3 - 2 * time)];
    for (const leg of legs) {
      const share = Math.min(Math.max(way / leg.length, 0), 1);
      x += share * (leg.x ?? 0);
      rotation += share * (leg.rotation ?? 0);
      way -= leg.length;
    }
    tracks.x[0.3 + 2 * time] = x;
    tracks.rotation[0.3 + 2 * time] = rotation;
  }
  return { parts: ["accent"], around: [76, 76], isEven: true, tracks };
}

/**
 * Each begins and ends as the drawing itself, which stands there before. It rests for the first moments,
 * while one takes over from the other.
 */
export const motions: Readonly<Record<DrawingName, readonly Motion[]>> = {
  receipt: [redrawn],
  plug: [
    { parts: ["shapes 0", "lines 0"], tracks: { x: { 0.3: 0, 0.7: 5, 0.9: 5, 1.4: 0 } } },
    { parts: ["shapes 1", "lines 1"], tracks: { x: { 0.3: 0, 0.7: -5, 0.9: -5, 1.4: 0 } } },
    {
      parts: ["accent"],
      tracks: { opacity: { 0.3: 1, 0.5: 0, 0.7: 0, 0.8: 1, 1.1: 0.2, 1.4: 1 } },
    },
  ],
  magnifier: [
    {
      parts: ["shapes", "lines", "accent"],
      tracks: {
        x: { 0.3: 0, 0.8: 7, 1.3: 0, 1.8: -7, 2.3: 0 },
        y: { 0.3: 0, 1.3: -12, 2.3: 0 },
      },
    },
  ],
  box: [
    {
      parts: ["shapes 1", "shapes 2"],
      around: [76, 68],
      tracks: { scaleY: { 0.3: 1, 0.7: 0.45, 1.1: 1.15, 1.5: 1 } },
    },
    { parts: ["accent"], tracks: { trimEnd: { 0.3: 1, 0.6: 0, 0.9: 0, 1.5: 1 } } },
  ],
  envelope: [
    { parts: ["lines"], around: [76, 46], tracks: { scaleY: { 0.3: 1, 0.8: 0.55, 1.4: 1 } } },
    redrawn,
  ],
  gift: [
    {
      parts: ["shapes 1", "lines"],
      around: [34, 72],
      tracks: { rotation: { 0.3: 0, 0.7: -7, 1: 0, 1.2: -2.5, 1.4: 0 } },
    },
  ],
  wallet: [
    { parts: ["lines 0"], isBehind: true, tracks: { y: { 0.3: 0, 0.8: 12, 1.1: 12, 1.7: 0 } } },
    { parts: ["accent"], tracks: { opacity: { 1.7: 1, 1.9: 0.1, 2.2: 1 } } },
  ],
  person: [
    { parts: ["shapes 0"], tracks: { y: { 0.3: 0, 0.6: 4, 1: 0 } } },
    { parts: ["accent"], around: [116, 40], tracks: { rotation: { 0.6: 0, 1.5: 180 } } },
  ],
  cone: [
    {
      parts: ["shapes", "lines", "accent"],
      around: [76, 123],
      tracks: {
        rotation: { 0.3: 0, 0.6: 5, 1: -4, 1.35: 2.5, 1.65: -1, 1.9: 0 },
        // It tips over its edges, so none of them sinks into the ground.
        y: { 0.3: 0, 0.6: -3.8, 0.81: 0, 1: -3.1, 1.2: 0, 1.35: -1.9, 1.54: 0, 1.65: -0.8, 1.9: 0 },
      },
    },
  ],
  phone: [
    {
      parts: ["accent"],
      tracks: { y: { 0.3: 0, 0.6: -8, 0.9: 4, 1.2: 0, 1.5: -8, 1.8: 4, 2.1: 0 } },
    },
  ],
  shaken: [
    {
      parts: ["shapes", "lines"],
      around: [83.5, 72],
      tracks: {
        rotation: { 0.3: 0, 0.4: 8, 0.55: -8, 0.7: 8, 0.85: -8, 1: 6, 1.15: -4, 1.3: 0 },
      },
    },
    { parts: ["accent"], tracks: { opacity: { 0.2: 1, 0.4: 0.2, 0.7: 1, 1: 0.2, 1.4: 1 } } },
  ],
  pitch: [redrawn],
  track: [runLap()],
  star: [
    {
      parts: ["shapes"],
      around: [76, 78],
      tracks: { rotation: { 0.3: 0, 0.8: -10, 1.3: 6, 1.7: 0 } },
    },
    { parts: ["accent"], tracks: { trimEnd: { 0.3: 1, 0.6: 0, 1.2: 0, 1.7: 1 } } },
  ],
  identity: [redrawn],
};
