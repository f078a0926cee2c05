/*
 * Holds the fixed list of achievements and the shape of an entry. Each entry carries its texts,
 * its motif and two numbers for a progress display, target and progress. Entries with a bet number
 * also name the bet that unlocks them. The list is plain read-only data, so what a player has
 * reached or seen has to be kept elsewhere.
 */
import type { MotifName } from "../content/motifs";

/** One achievement. */
export interface Plan {
  readonly id: string;
  /**
   * Names a picture and doesn't identify the achievement: "comet" serves both three_in_a_row and
   * champion.
   */
  readonly motif: MotifName;
  readonly title: string;
  /** Shown while the achievement is locked: what the player has to do for it. */
  readonly task: string;
  /** Shown once the achievement is unlocked. */
  readonly praise: string;
  /**
   * The progress at which the achievement is complete. It is null for warm_up, which has nothing
   * to count, so check for null before dividing: builder stands at 7 of 10, but warm_up has no
   * such fraction.
   */
  readonly target: number | null;
  /** Progress of players with a history. */
  readonly progress: number;
  /** Marked as new until the player has seen it. */
  readonly isNew?: boolean;
  /** Unlocked by the player's n-th bet from now on. */
  readonly bet?: number;
}

/**
 * Ids are unique here and must stay so to tell entries apart. The bet numbers 1, 2, 3 and 5 are
 * each used once, so a fourth bet unlocks nothing. They don't follow the order of the list:
 * regular, with 5, stands before warm_up, with 3. Look for an entry by its number, not by its
 * position.
 */
export const plans: readonly Plan[] = [
  {
    id: "first_bet",
    motif: "ticket",
    title: "Off the mark",
    task: "Place a bet, whatever it is on.",
    praise: "Everybody starts somewhere. You did with this one.",
    target: 1,
    progress: 0,
    bet: 1,
  },
  {
    id: "night_owl",
    motif: "lanterns",
    title: "Night owl",
    task: "Follow a game that begins after midnight.",
    praise: "The lanterns were lit, and you were still there.",
    target: 1,
    progress: 1,
  },
  {
    id: "three_in_a_row",
    motif: "comet",
    title: "Three in a row",
    task: "Win three bets, one after the other.",
    praise: "Once is luck. Three times is a good story.",
    target: 3,
    progress: 3,
  },
  {
    id: "world_traveller",
    motif: "harbour",
    title: "World traveller",
    task: "Bet on games in ten countries.",
    praise: "Ten countries, and you never left the sofa.",
    target: 10,
    progress: 10,
  },
  {
    id: "builder",
    motif: "court",
    title: "Builder",
    task: "Place ten bets of your own making with the bet builder.",
    praise: "Ten bets that nobody had thought of before you.",
    target: 10,
    progress: 7,
    isNew: true,
  },
  {
    id: "ten_reels",
    motif: "wheel",
    title: "Ten reels",
    task: "Try ten different slots, for fun or for money.",
    praise: "Ten slots, and you know which one is yours.",
    target: 10,
    progress: 4,
  },
  {
    id: "patient_hand",
    motif: "kettle",
    title: "Patient hand",
    task: "Keep a bet open until its last game has ended, four times.",
    praise: "Four times you could have sold. Four times you waited.",
    target: 4,
    progress: 1,
  },
  {
    id: "first_minute",
    motif: "pitch",
    title: "Live from the first minute",
    task: "Place ten bets on games that have just begun.",
    praise: "Ten times you were there when it began.",
    target: 10,
    progress: 1,
  },
  {
    id: "second_bet",
    motif: "net",
    title: "Once more",
    task: "Place another bet.",
    praise: "You came back for another one.",
    target: 1,
    progress: 0,
    bet: 2,
  },
  {
    id: "regular",
    motif: "tide",
    title: "Regular",
    task: "Place five bets on one day.",
    praise: "Five on one day. We know your face by now.",
    target: 1,
    progress: 0,
    bet: 5,
  },
  {
    id: "warm_up",
    motif: "track",
    title: "Warmed up",
    task: "Place a third bet.",
    praise: "Ready for whatever comes.",
    target: null,
    progress: 0,
    bet: 3,
  },
  {
    id: "champion",
    motif: "comet",
    title: "Champion",
    task: "Win 1,000 bets.",
    praise: "A thousand. There is nothing left to prove.",
    target: 1000,
    progress: 0,
  },
];
