/**
 * Kinds of races. Future races (next year's) and specials (on whole seasons) have the same data as
 * races, but start far in the future.
 */
export type RaceKind = "horses" | "greyhounds" | "futureRaces" | "specials";

export interface RacingSport {
  /**
   * None of the four racing ids occurs in sports.ts, so both tables can share one range of
   * numbers.
   */
  readonly id: number;
  readonly name: string;
  readonly alias: string;
}

/**
 * The `Record` type makes the compiler demand an entry here whenever a kind is added to
 * `RaceKind`.
 */
export const racingSports: Readonly<Record<RaceKind, RacingSport>> = {
  horses: { id: 31, name: "Horse racing", alias: "HorseRacing" },
  greyhounds: { id: 184, name: "Greyhounds", alias: "Greyhounds" },
  futureRaces: { id: 180, name: "Future races", alias: "FutureHorseRacing" },
  specials: { id: 153, name: "Racing specials", alias: "SpecialsHorseRacing" },
};

/** Races on one course, one after the other. */
export interface Meeting {
  readonly kind: RaceKind;
  readonly region: string;
  readonly course: string;
  /**
   * Either `true` or left out, never `false`.
   */
  readonly hasBestOdds?: true;
  /**
   * In minutes: from the world's beginning to the first race, between two races, and until each race is
   * repeated.
   */
  readonly first: number;
  /**
   * With `running(10, 30, 5)`, the races start at minutes 10, 40, 70, 100 and 130.
   */
  readonly every: number;
  /**
   * `running` sets this to `every * races`, so the repeat comes one normal gap after the last
   * race: in the example above 150, which brings the first race back at minute 160.
   */
  readonly again: number;
  readonly races: number;
}

/** Races all day long, without a break. */
const running = (first: number, every: number, races: number) => ({
  ...{ first, every, races },
  again: every * races,
});

const day = 1440;
/**
 * Always 30 days, or 43,200 minutes, so 12 of them make 360 days.
 */
const month = 30 * day;

/**
 * Three races a day, starting some days ahead: `later(1, 15)` gives minutes 1455, 1490 and 1525,
 * and the first one returns at 2895.
 */
const later = (days: number, first: number) => ({
  first: days * day + first,
  every: 35,
  races: 3,
  again: day,
});

const isles = { region: "Northern Isles" };
/**
 * Has no entry in `greyhoundRegions`, so greyhound meetings use only the other two regions.
 */
const velmora = { region: "Velmora" };
const southmark = { region: "Southmark" };

/**
 * The offsets of the `running` meetings are staggered: within each half hour they fall on
 * different minutes (horses on 0, 10, 15 and 20, greyhounds on 3, 8, 13, 18 and 23), so no two of
 * these races start together. A course can occur more than once, as Tallow Lane does, and so
 * doesn't identify a meeting.
 */
export const meetings: readonly Meeting[] = [
  { kind: "horses", ...isles, course: "Saltmarsh Downs", hasBestOdds: true, ...running(0, 30, 6) },
  { kind: "horses", ...isles, course: "Port Emberwick (all-weather)", ...running(10, 30, 5) },
  { kind: "horses", ...velmora, course: "Velmora Park", ...running(20, 30, 4) },
  { kind: "horses", ...southmark, course: "Valespella", ...running(45, 60, 2) },
  { kind: "horses", ...isles, course: "Kestrelmere", ...later(1, 0) },
  { kind: "horses", ...velmora, course: "Grodilyn", hasBestOdds: true, ...later(1, 15) },
  { kind: "horses", ...isles, course: "Gorsecombe", ...later(2, 5) },
  { kind: "greyhounds", ...isles, course: "Tallow Lane", ...running(3, 15, 6) },
  { kind: "greyhounds", ...isles, course: "Quillgarth", ...running(8, 15, 5) },
  { kind: "greyhounds", ...southmark, course: "Brisadoro", ...running(13, 30, 2) },
  { kind: "greyhounds", ...isles, course: "Tallow Lane", ...later(1, 20) },
  {
    ...{ kind: "futureRaces", ...isles, course: "Saltmarsh Downs" },
    ...{ first: 2 * month, every: month, races: 2, again: 12 * month },
  },
  {
    ...{ kind: "specials", ...isles, course: "The season" },
    ...{ first: 3 * month, every: day, races: 2, again: 12 * month },
  },
];

/** The app has the greyhounds' jackets for these region ids. */
export const greyhoundRegions: Readonly<Record<string, number>> = {
  "Northern Isles": 2_410_184,
  Southmark: 1_510_184,
};

/** Names of races for each kind, reused in turn. */
export const raceNames: Readonly<Record<RaceKind, readonly string[]>> = {
  horses: [
    "Copper Lane Handicap",
    "Harbour Stakes",
    "Saltmarsh Cup",
    "Lantern Novices’ Chase",
    "Ferryman’s Maiden Hurdle",
  ],
  greyhounds: ["Race A4", "Race A1", "Race B2", "Open final"],
  futureRaces: ["The Saltmarsh Gold Cup", "The Thousand Lanterns"],
  specials: ["Most wins of a jockey", "Trainer of the season"],
};

/**
 * Each piece of the text except the last must end with a comma and a space, or the names on both
 * sides of the `+` merge into one.
 */
export const horses = list(
  "Harbour Light, Sixpence for the Ferryman of Upper Saltmarsh, Copper Lane, Quiet Arithmetic, " +
    "Miss Lantern, Tin Whistle, Northern Ledger, Paper Moon, Old Ferry Road, Second Thoughts, " +
    "Barley Wine, Slow Train Home, Marmalade Sky, The Long Echo, Winter Wheat, Half a Crown, " +
    "Salt and Vinegar, Morning Post, Kitchen Dancer, Borrowed Umbrella, Tailwind Tom, Violet Hour, " +
    "Cobbler’s Dream, Hedge Fun, Silver Kettle, Uncle Thistle, Rain Delay, Pocket Watch, " +
    "Lady Marzipan, Gravel Voice",
);

export const dogs = list(
  "Tallow Flash, Ballycinder Boy, Droopy Lantern, Swift Errand, Jet Button, Mind the Biscuit, " +
    "Kettle Black, Sofa King Fast, Ribbon Street, Hasty Pudding, Gorse Runner, Penny Arrow, " +
    "Skipping Stone, Little Thunder, Marsh Mallow, Dusty Comet, Lucky Sock, Velvet Bolt",
);

export const people = list(
  "Rosa Marlowe, Thaddeus Okonjo-Lindqvist, I. Brandvold, L. Ferranti, N. Adeyemi, O. Vance, " +
    "E. Fenwick, Vance and Daughters, T. Oduvale, M. Kestrin, S. Marchetti, P. Wyckibe",
);

/**
 * Must stay a function declaration: the constants above call it while the module loads, which
 * works only because declarations are hoisted.
 */
function list(names: string): readonly string[] {
  // Splits at a comma with a space, so names may contain spaces but not that pair. "Oduvale, M."
  // would become two entries.
  return names.split(", ");
}
