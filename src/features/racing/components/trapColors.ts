/** Colours of a greyhound's jacket: its background, number and optional stripes. */
export interface TrapColors {
  readonly ground: string;
  readonly number: string;
  readonly stripes?: string;
}

const [white, black, red, blue] = ["#FFFFFF", "#16181D", "#D3202E", "#1F5FC4"] as const;
const [orange, green, yellow, pink] = ["#F2862B", "#1E8A4C", "#F5D328", "#F08CB8"] as const;

// The jackets of greyhounds. Their colours are the same in all themes, since each country's rules define
// them.
const redJacket: TrapColors = { ground: red, number: white };
const blueJacket: TrapColors = { ground: blue, number: white };
const whiteJacket: TrapColors = { ground: white, number: black };
const greenJacket: TrapColors = { ground: green, number: white };
const blackJacket: TrapColors = { ground: black, number: yellow };
const yellowJacket: TrapColors = { ground: yellow, number: black };
const stripedJacket: TrapColors = { ground: white, stripes: black, number: red };

const isles = [
  redJacket,
  blueJacket,
  whiteJacket,
  { ground: black, number: white },
  { ground: orange, number: black },
  stripedJacket,
];

const america = [
  redJacket,
  blueJacket,
  whiteJacket,
  greenJacket,
  blackJacket,
  yellowJacket,
  { ground: white, stripes: green, number: black },
  { ground: yellow, stripes: black, number: red },
];

const australia = [
  redJacket,
  stripedJacket,
  whiteJacket,
  blueJacket,
  yellowJacket,
  greenJacket,
  blackJacket,
  { ground: pink, number: black },
  { ground: white, stripes: green, number: red },
  { ground: blue, stripes: red, number: white },
];

/** The jackets for trap 1, 2, 3 …, by the id of the region. */
const jackets: Readonly<Record<number, readonly TrapColors[]>> = {
  2410184: isles,
  1140184: isles,
  1510184: america,
  2420006: america,
  210036: australia,
};

/** Returns `undefined` for an unknown trap or region. */
export const trapColors = (trap: number, regionId: number): TrapColors | undefined =>
  jackets[regionId]?.[trap - 1];
