/**
 * Holds the stage numbers that clients see and filter by, and the plans that casinoTournaments
 * turns into tournaments. The order of the plans matters: ids are counted up by position, so a
 * plan inserted in the middle shifts the ids of all later ones, and with them their games and
 * pictures. Days count from the moment the tournaments are set up, and may be fractions or
 * negative.
 */
export const stages = { canceled: -1, finished: 1, running: 2, future: 3 } as const;

/**
 * With `days`, the dates override `stage` unless it is canceled. Without them the stage stays as
 * written, and registration has no end.
 */
export interface TournamentPlan {
  readonly name: string;
  readonly text: string;
  /** The initial stage. With `days`, later stages follow from the clock. */
  readonly stage: keyof typeof stages;
  /** Days from now: start and end of the registration, then of the tournament. */
  readonly days?: readonly [number, number, number, number];
  readonly prizeFund: number;
  /**
   * Charged on joining, converted from `currency` to the player's own. Without a fee the
   * tournament has type 1, otherwise 2.
   */
  readonly fee?: number;
  /**
   * Unset means EUR.
   */
  readonly currency?: string;
  /**
   * Sets the product number, and whether bets or casino games bring points.
   */
  readonly isSport?: boolean;
  /** Seems open, but the backend refuses to let players join. */
  readonly isFull?: boolean;
  /**
   * Unset counts as true; only false leaves the banner out of the list.
   */
  readonly hasPicture?: boolean;
}

/** Tournaments in every stage, for the casino and for sport. */
export const tournamentPlans: readonly TournamentPlan[] = [
  {
    name: "Copper Comet Championship",
    text: "The highest multiplier of a single spin counts. Five places win, the first one takes half of the fund. Every spin of at least 0.20 € in one of the games counts, whatever it brings. If two players have the same multiplier, the earlier spin is ahead.",
    stage: "running",
    days: [-4, 2.13, -1, 7],
    prizeFund: 25_000,
  },
  {
    name: "Lantern Row Weekend",
    text: "Every euro that you stake is a point.",
    stage: "running",
    days: [-2, 0.03, -1, 1],
    prizeFund: 3500,
  },
  {
    name: "Golden Hour",
    text: "One hour, one game, one winner.",
    stage: "future",
    days: [-1, 3, 3, 3.1],
    prizeFund: 500,
    isFull: true,
    hasPicture: false,
  },
  {
    name: "Emerald Cup",
    text: "A small table with large prizes. The buy-ins go into the fund.",
    stage: "future",
    days: [-1, 5, 5, 9],
    prizeFund: 10_000,
    fee: 15,
    currency: "USD",
  },
  {
    name: "Clockwork Marathon",
    text: "Nobody has set its dates yet.",
    stage: "future",
    prizeFund: 1000,
  },
  {
    name: "Salt and Tide Sprint",
    text: "",
    stage: "finished",
    days: [-12, -8, -7, -6],
    prizeFund: 1000,
  },
  {
    name: "Midnight Spins",
    text: "Too few players joined.",
    stage: "canceled",
    days: [-9, -4, -4, -3],
    prizeFund: 2000,
  },
  {
    name: "Weekend of Multiples",
    text: "The highest odds of a won multiple count.",
    stage: "running",
    days: [-3, 1.4, -1, 3],
    prizeFund: 5000,
    isSport: true,
  },
  {
    name: "Tennis Ladder",
    text: "Bet on tennis and climb.",
    stage: "future",
    days: [-1, 6, 7, 21],
    prizeFund: 1500,
    isSport: true,
  },
  {
    name: "Cup of Underdogs",
    text: "Only odds above 3.00 counted.",
    stage: "finished",
    days: [-30, -20, -20, -10],
    prizeFund: 800,
    isSport: true,
  },
];
