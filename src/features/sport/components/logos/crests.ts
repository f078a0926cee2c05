/**
 * A generated logo: a shape, and a part of it in another colour. Both are SVG paths on a grid of 24 by
 * 24.
 */
export interface Crest {
  readonly outline: string;
  readonly part: string;
  readonly colors: readonly [ground: string, part: string];
}

const shapes = [
  // Shield
  {
    outline: "M12 1.5 21 4.7V12c0 5.2-3.4 8.6-9 10.8C6.4 20.6 3 17.2 3 12V4.7z",
    parts: [
      "M12 1.5 21 4.7V12c0 5.2-3.4 8.6-9 10.8z",
      "M3 8.7h18V12c0 .9-.1 1.8-.3 2.6H3.3C3.1 13.8 3 12.9 3 12z",
      "M8.5 2.7 12 1.5l3.5 1.2v18.4c-1 .6-2.2 1.2-3.5 1.7-1.3-.5-2.5-1.1-3.5-1.7z",
      "M5.4 18.6 19.8 4.2 21 4.7V12c0 5.2-3.4 8.6-9 10.8-2.8-1.1-5-2.5-6.6-4.2z",
    ],
  },
  // Hexagon
  {
    outline: "M12 1.5l9 5.25v10.5l-9 5.25-9-5.25V6.75z",
    parts: [
      "M12 1.5l9 5.25v10.5l-9 5.25z",
      "M3 9h18v6H3z",
      "M8.5 3.54 12 1.5l3.5 2.04v16.92L12 22.5l-3.5-2.04z",
      "M5.37 18.63 18.63 5.37 21 6.75v10.5l-9 5.25z",
    ],
  },
  // Disc
  {
    outline: "M2 12a10 10 0 0 1 20 0 10 10 0 0 1-20 0z",
    parts: [
      "M12 2a10 10 0 0 1 0 20z",
      "M2.46 9h19.08a10 10 0 0 1 0 6H2.46a10 10 0 0 1 0-6z",
      "M8.5 2.63a10 10 0 0 1 7 0v18.74a10 10 0 0 1-7 0z",
      "M4.93 19.07 19.07 4.93a10 10 0 0 1-14.14 14.14z",
    ],
  },
] as const;

// The colours of crests. They are the same in all themes, like those of real logos.
const colorPairs = [
  ["#D8432F", "#F7E9D0"],
  ["#2C60B9", "#F1F5FA"],
  ["#5FB3D9", "#1D4E6B"],
  ["#7A4BB0", "#F1C84B"],
  ["#3E8E62", "#F5F1E4"],
  ["#20252D", "#E8643C"],
  ["#E8B23A", "#27323F"],
  ["#B0303A", "#F4F1E4"],
  ["#2B5FB8", "#F1C84B"],
] as const;

/** Returns the same crest for a team each time. Two teams hardly ever share one. */
export function crestOf(teamId: number): Crest {
  let seed = scatter(teamId);
  const pick = <Item>(items: readonly Item[]): Item => {
    const item = items[seed % items.length]!;
    seed = Math.floor(seed / items.length);
    return item;
  };
  const { outline, parts } = pick(shapes);
  return { outline, part: pick<string>(parts), colors: pick(colorPairs) };
}

/** Hashes the id, so that consecutive ids give very different numbers. */
const scatter = (id: number) => Math.imul(id, 0x9e3779b1) >>> 0;
