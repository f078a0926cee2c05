/** An illustration on a grid of 152: filled shapes, lines, and one short stroke in the accent colour. */
interface Drawing {
  /**
   * SVG path data. Each shape is closed with `z`, so that its outline goes all the way round the
   * fill. One string can hold several shapes, each starting with its own `M`, like the two halves
   * of `plug`.
   */
  readonly shapes: string;
  /**
   * Drawn over the shapes and not filled, so these paths may stay open. `box`, `person` and `star`
   * do without them.
   */
  readonly lines?: string;
  /**
   * Drawn above everything else. It can have several parts, like the four dashes of `plug`.
   */
  readonly accent: string;
}

/**
 * A row of dots as path data. `dots(45.6, 3)` starts strokes at x 53.6, 63.6 and 73.6, each 1.8
 * long. The round caps in `StateDrawing` add half of the stroke's width of 3.5 at both ends, which
 * makes each 5.3 long with a gap of 4.7. Each stroke begins with an absolute `M`, so rows can
 * simply be joined with `+`.
 */
const dots = (y: number, count: number) =>
  Array.from({ length: count }, (_, index) => `M${53.6 + 10 * index} ${y}h1.8`).join("");

/** Illustrations for empty and error states. After a change: node scripts/run.mjs scripts/drawRives.ts */
export const drawings = {
  receipt: {
    shapes: "M40 22h72v103.5l-12-9-12 9-12-9-12 9-12-9-12 9z",
    lines: dots(45.6, 3) + dots(61.6, 5) + dots(77.2, 5),
    accent: "M54 99.5c6 0 8-12.5 16-12.5s10 12.5 16 12.5",
  },
  plug: {
    shapes:
      "M58 48.8h7.7a10.25 10.25 0 0 1 0 20.5H58zM94.8 77.1h-8.5a10.25 10.25 0 0 0 0 20.5h8.5z",
    lines: "M12 93c22 0 24-34 46-34M94.8 87.3c22 0 24-34 46-34",
    accent: "M76 33v8.5M88 47.4l6.8-6.2M76 110.8v8.5M57.6 111.3l6.8-6.2",
  },
  magnifier: {
    shapes:
      "M32 66a34 34 0 1 0 68 0a34 34 0 1 0-68 0zM101.5 94l20.5 20.5a5.7 5.7 0 0 1-8 8L93.5 102z",
    lines: "M92 90l5.5 8",
    accent: "M56 66h24",
  },
  box: {
    shapes:
      "M38 68h76v50a4 4 0 0 1-4 4H42a4 4 0 0 1-4-4zM38 68 26 50h34l16 18zM114 68l12-18H92L76 68z",
    accent: "M76 24v10M56 29l4 7M96 29l-4 7",
  },
  envelope: {
    shapes: "M36 42h80a6 6 0 0 1 6 6v56a6 6 0 0 1-6 6H36a6 6 0 0 1-6-6V48a6 6 0 0 1 6-6z",
    lines: "M32 46l44 34 44-34",
    accent: "M42 96h18",
  },
  gift: {
    shapes: "M40 72h72v48a4 4 0 0 1-4 4H44a4 4 0 0 1-4-4zM34 54h84v18H34z",
    lines: "M76 54C68 30 46 28 46 42c0 8 12 12 30 12s30-4 30-12c0-14-22-12-30 12",
    accent: "M76 84v28",
  },
  wallet: {
    shapes: "M36 50h80a8 8 0 0 1 8 8v52a8 8 0 0 1-8 8H36a8 8 0 0 1-8-8V58a8 8 0 0 1 8-8z",
    lines: "M40 50l54-19a5 5 0 0 1 6.6 4.7V50M124 74h-22a10 10 0 0 0 0 20h22",
    accent: "M103 84h5",
  },
  person: {
    shapes: "M57 54a19 19 0 1 0 38 0a19 19 0 1 0-38 0zM38 122c0-24 15-36 38-36s38 12 38 36z",
    accent: "M108 40h16M116 32v16",
  },
  cone: {
    shapes: "M68 30h16l24 82H44zM32 112h88v11H32z",
    lines: "M51.6 86h48.8",
    accent: "M58.6 62h34.8",
  },
  phone: {
    shapes:
      "M58 20h36a10 10 0 0 1 10 10v92a10 10 0 0 1-10 10H58a10 10 0 0 1-10-10V30a10 10 0 0 1 10-10z",
    lines: "M71 33h10",
    accent: "M76 58v34M63 80l13 13 13-13",
  },
  shaken: {
    shapes:
      "M62 26l31-5.5a9 9 0 0 1 10.4 7.3l13.2 75a9 9 0 0 1-7.3 10.4l-31 5.5a9 9 0 0 1-10.4-7.3l-13.2-75a9 9 0 0 1 7.3-10.4z",
    lines: "M75.5 36l8-1.4",
    accent:
      "M40 52a34 34 0 0 0-3 26M27 47a50 50 0 0 0-4 36M128 98a34 34 0 0 0 3-26M136 112a50 50 0 0 0 8-36",
  },
  pitch: {
    shapes: "M26 42h100a4 4 0 0 1 4 4v60a4 4 0 0 1-4 4H26a4 4 0 0 1-4-4V46a4 4 0 0 1 4-4z",
    lines: "M76 42v68M22 62h14v28H22M130 62h-14v28h14M76 62a14 14 0 0 0 0 28",
    accent: "M76 62a14 14 0 0 1 0 28",
  },
  track: {
    shapes: "M54 42h44a34 34 0 0 1 0 68H54a34 34 0 0 1 0-68z",
    lines: "M54 60h44a16 16 0 0 1 0 32H54a16 16 0 0 1 0-32z",
    accent: "M76 92v18",
  },
  star: {
    shapes:
      "M76 35 87.5 63.2 117.8 65.4 94.5 85 101.9 114.6 76 98.5 50.1 114.6 57.5 85 34.2 65.4 64.5 63.2z",
    accent: "M108 40l6-7M118 49l9-3",
  },
  identity: {
    shapes:
      "M32 40h88a6 6 0 0 1 6 6v60a6 6 0 0 1-6 6H32a6 6 0 0 1-6-6V46a6 6 0 0 1 6-6zM46 65a10 10 0 1 0 20 0a10 10 0 1 0-20 0zM40 96c0-9 7-13 16-13s16 4 16 13z",
    lines: "M86 60h26M86 74h16",
    accent: "M88 94l7 7 14-14",
  },
} satisfies Record<string, Drawing>;

/**
 * Follows the keys of `drawings`, which `satisfies` preserves: declared as a `Record<string,
 * Drawing>`, they would just be `string`. `rives` is a record of these names, so a new drawing
 * doesn't compile there until it has an animation.
 */
export type DrawingName = keyof typeof drawings;
