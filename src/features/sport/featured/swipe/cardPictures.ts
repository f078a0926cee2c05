interface Field {
  /** Colours of the field and its stripes. */
  readonly colors: readonly [ground: string, stripes: string];
  /** SVG path in metres from the centre. */
  readonly lines: string;
  /** Pixels per metre. */
  readonly scale: number;
}

const circle = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0`;

const box = (x: number, y: number, width: number, height: number) =>
  `M${x} ${y}h${width}v${height}h${-width}z`;

/** Field markings, seen from above. */
const fields: Readonly<Record<string, Field>> = {
  football: {
    colors: ["#1E5A4B", "#1D5143"],
    lines: [
      box(-52.5, -34, 105, 68),
      "M0-34V34",
      circle(0, 0, 9.15),
      box(-52.5, -20.15, 16.5, 40.3),
      box(36, -20.15, 16.5, 40.3),
      box(-52.5, -9.15, 5.5, 18.3),
      box(47, -9.15, 5.5, 18.3),
    ].join(""),
    scale: 4.6,
  },
  basketball: {
    colors: ["#8A5434", "#804C2E"],
    lines: [
      box(-14, -7.5, 28, 15),
      "M0-7.5V7.5",
      circle(0, 0, 1.8),
      box(-14, -2.45, 5.8, 4.9),
      box(8.2, -2.45, 5.8, 4.9),
      "M-14-6.6h2.99a6.75 6.75 0 0 1 0 13.2H-14M14-6.6h-2.99a6.75 6.75 0 0 0 0 13.2H14",
      circle(-8.2, 0, 1.8),
      circle(8.2, 0, 1.8),
    ].join(""),
    scale: 17,
  },
  tennis: {
    colors: ["#28517F", "#254A75"],
    lines: [
      box(-11.89, -5.49, 23.78, 10.98),
      "M-11.89-4.12h23.78M-11.89 4.12h23.78M0-6.4V6.4M-6.4-4.12v8.24M6.4-4.12v8.24M-6.4 0H6.4",
    ].join(""),
    scale: 21,
  },
  // A running track.
  multi_sport: {
    colors: ["#8B3F46", "#81393F"],
    lines: [0, 1.2, 2.4, 3.6, 4.8, 6]
      .map((lane) => `M-10 ${-8 - lane}h20a${8 + lane} ${8 + lane} 0 0 1 0 ${16 + 2 * lane}h-20`)
      .map(
        (half, lane) => `${half}a${8 + 1.2 * lane} ${8 + 1.2 * lane} 0 0 1 0 ${-16 - 2.4 * lane}`,
      )
      .join(""),
    scale: 12,
  },
};

/**
 * The view of the field in each variant: its rotation in degrees, and the point at the centre of the
 * picture (x and y from the field's centre, where 1 is half the field's length).
 */
const views = [
  [-18, 0, 0],
  [24, 0.55, 0.1],
  [-38, -0.5, 0.2],
  [8, 0.7, -0.4],
  [62, -0.2, -0.1],
] as const;

export interface CardPicture extends Field {
  readonly turn: number;
  /** The point at the centre of the picture, in metres from the field's centre. */
  readonly middle: readonly [x: number, y: number];
}

/** The drawing for a picture's name, such as "…/football_2.png". */
export function findCardPicture(name: string): CardPicture {
  const [, sport = "", variant] = /([a-z_]+)_(\d+)\.\w+$/.exec(name) ?? [];
  const field = (Object.hasOwn(fields, sport) && fields[sport]) || fields.multi_sport;
  const [turn, aside, down] = views[(Number(variant ?? 1) - 1) % views.length] ?? views[0];
  // Half the field's length in metres: all fields are drawn about 480 px long.
  const half = 240 / (field as Field).scale;
  return { ...(field as Field), turn, middle: [aside * half, down * half] };
}
