// Draws the avatars that players choose from, and writes them to the app's source. After a change here:
// node scripts/run.mjs scripts/drawAvatars.ts
import { mkdirSync, writeFileSync } from "node:fs";

const folder = "src/features/account/user_page/avatars";

/** SVG paths on a grid of 64, filled by the even-odd rule. The avatars have no faces. */
const shapes = {
  longHair:
    "M17 43c-1-8-1-14 0-20 1.5-8 7-12 15-12s13.5 4 15 12c1 6 1 12 0 20-1 1.5-2.5 1-3-1l-3-12H23l-3 12c-.5 2-2 2.5-3 1z",
  neck: "M26 40h12v9a6 5 0 0 1-12 0z",
  chin: "M26 44.5q6 4 12 0v2.5q-6 3.5-12 0z",
  clothes: "M10 66c0-11 8-17 16-17.5a6 5 0 0 0 12 0C46 49 54 55 54 66z",
  head: "M20 24a12 12 0 0 1 24 0v8a12 12.5 0 0 1-24 0z",
  short:
    "M19 31c-2.5-12 3-19.5 13-19.5S47.5 19 45 31c-.5-4-1-7-3.5-10-6 1.5-12 1.5-17 0-3 1.5-5 5-5.5 10z",
  fringe:
    "M19.5 30C19 17 23.5 11.5 32 11.5s13 5.5 12.5 18.5c-2-1.5-4.5-4-5.5-7.5-4 4.5-11 7.5-19.5 7.5z",
  curls:
    "M20 27a5 5 0 0 1 0-9.5 6 6 0 0 1 8-5 6.5 6.5 0 0 1 9.5 0 5.5 5.5 0 0 1 6.5 5.5 5 5 0 0 1 0 9c-7-3.5-17-3.5-24 0z",
  buzz: "M19.5 27.5C19 17 23.5 11.5 32 11.5s13 5.5 12.5 16c-7-4-18-4-25 0z",
  glasses:
    "M21.7 30a4.3 4.3 0 0 1 8.5-.7h3.6a4.3 4.3 0 1 1 0 1.4h-3.6a4.3 4.3 0 0 1-8.5-.7zM23 30a3 3 0 1 0 6 0 3 3 0 1 0-6 0zM35 30a3 3 0 1 0 6 0 3 3 0 1 0-6 0z",
  headband: "M19.5 22q12.5-4 25 0v4q-12.5-4-25 0z",
  cap: "M19 24C18 14 24 9 32 9s14 5 13 15zM18 22h28v5H18zM29 8a3 3 0 0 1 6 0 3 3 0 0 1-6 0z",
  scarf: "M22 47q10 6 20 0l1.5 5q-11.5 6-23 0zM36 53l6-1.5V66h-6z",
  stripes: "M16 55l4-3.5V66h-4zM24 50h4v16h-4zM36 50h4v16h-4zM44 51.5l4 3.5v11h-4z",
};

type Shape = keyof typeof shapes;
type Layer = readonly [color: string, shape: Shape];

const skins = ["#f0caa6", "#8a5533", "#5e3826", "#c98b60", "#e2ad86"];
const hairColors = ["#7a4a1e", "#2a1b14", "#d8d4ce", "#a33f2a", "#3a3f4b", "#c9a34a"];
const clothes = ["#f4f2f7", "#dfb04c", "#bfd7e6", "#1b1428", "#d9694a"];
const hair: readonly Shape[] = ["short", "fringe", "curls", "buzz"];
const grounds = [
  ...["#2f8076", "#883a66", "#3b7d3e", "#b85208"],
  ...["#1f6dcb", "#6b5c7f", "#5d4ad3", "#997a12"],
];

/** A set of avatars with a common accessory. */
interface Theme {
  readonly count: number;
  readonly extra?: Shape;
}

const themes: Readonly<Record<string, Theme>> = {
  default: { count: 16 },
  court: { count: 10, extra: "headband" },
  winter: { count: 16, extra: "cap" },
  stadium: { count: 28, extra: "scarf" },
  stripes: { count: 16, extra: "stripes" },
};

const pick = <Item>(items: readonly Item[], index: number) => items[index % items.length] as Item;

/**
 * Each part varies with a different period, so that no two avatars are the same, and adjacent ones
 * differ most.
 */
function drawPerson(index: number, { extra }: Theme): readonly Layer[] {
  const row = Math.floor(index / 4);
  const skin = pick(skins, index);
  const hairColor = pick(hairColors, index);
  const style = pick(hair, index + row);
  const wear = (...shapes: readonly Shape[]): readonly Layer[] =>
    extra && shapes.includes(extra) ? [[pick(clothes, index + 3 * row + 2), extra]] : [];
  return [
    ...(style === "fringe" ? ([[hairColor, "longHair"]] as const) : []),
    [pick(clothes, index + 3 * row), "clothes"],
    ...wear("stripes"),
    [skin, "neck"],
    ["#00000026", "chin"],
    ...wear("scarf"),
    [skin, "head"],
    [hairColor, style],
    ...wear("headband", "cap"),
    ...(index % 3 === 1 ? ([["#1b1428", "glasses"]] as const) : []),
  ];
}

/**
 * Each shape is stored once per set. A picture is a string: the background's colour, then colour and
 * index of each shape.
 */
function drawSet(theme: Theme) {
  const people = Array.from({ length: theme.count }, (_, index) => drawPerson(index, theme));
  const used = [...new Set(people.flat().map(([, shape]) => shape))];
  return {
    shapes: used.map((shape) => shapes[shape]),
    pictures: people.map((layers, index) => {
      const drawn = layers.map(([color, shape]) => `${color} ${used.indexOf(shape)}`);
      return [pick(grounds, index), ...drawn].join(", ");
    }),
  };
}

mkdirSync(folder, { recursive: true });
for (const [name, theme] of Object.entries(themes)) {
  writeFileSync(`${folder}/${name}.json`, `${JSON.stringify(drawSet(theme), null, 2)}\n`);
}
