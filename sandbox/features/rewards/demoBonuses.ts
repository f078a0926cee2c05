/*
 * Fills a player's bonus book with examples and gives it a history that seems to have begun weeks
 * ago. Each bonus goes through the same give and claim as a real one, so its state comes from the
 * book's own rules. Claiming also notes changes with the current time, which is why the invented
 * history replaces them at the very end.
 */
import type { Player } from "../../Player";
import type { BonusTerms } from "./BonusBook";

const [hour, day] = [3600, 24 * 3600];

/**
 * Shared by bonuses 501 and 504, which thereby have the same definition and differ in id, amount
 * and expiry. With this divisor they sell for 4 and 8.
 */
const derby = {
  kind: "free bet",
  definition: 71,
  name: "Free bet for the derby",
  description:
    "The stake is on us: what you win is yours, without the stake. It's good for any game, or you turn it into money.",
  divisor: 2.5,
  maxPercent: 500,
} as const;

/**
 * A base for the casino examples, which spread it first and then override fields. What they don't
 * override stays: bonus 506 raises the amount to 100 but keeps 500 to wager, so it has to be
 * staked five times and not ten.
 */
const welcome = {
  kind: "wagering",
  definition: 81,
  name: "Welcome bonus",
  description:
    "Play it ten times in slots, and all that you have won with it becomes your own money.",
  amount: 50,
  toWager: 500,
} as const;

interface DemoBonus extends BonusTerms {
  /**
   * Fixed, unlike the ids that the book hands out, because the invented history names bonuses by
   * id, as in "bonus 501 claimed".
   */
  readonly id: number;
  readonly isClaimed?: boolean;
}

/** One bonus of each kind and state, two of the same type, and an expired one. */
const demoBonuses = (now: number): readonly DemoBonus[] => [
  { ...derby, id: 501, amount: 10, isClaimed: true },
  { ...derby, id: 504, amount: 20, expires: now + 3 * day },
  {
    id: 502,
    kind: "free bet",
    definition: 72,
    name: "Free bet for combinations",
    description: "For a bet on two games or more.",
    amount: 5,
    dudTypes: [2],
    isClaimed: true,
  },
  {
    id: 503,
    kind: "boost",
    definition: 73,
    name: "Profit boost, 20\u00a0% on any bet",
    description: "Your bet wins a fifth more. Choose the boost in your betslip.",
    amount: 50,
    percent: 20,
    isClaimed: true,
  },
  { ...welcome, id: 505, wagered: 250, expires: now + 5 * day, isClaimed: true },
  {
    ...welcome,
    id: 506,
    definition: 82,
    name: "Second deposit, 50\u00a0%",
    description: "We add half of your next deposit, up to 100 €.",
    amount: 100,
    needsDeposit: true,
    isClaimed: true,
  },
  {
    ...welcome,
    id: 507,
    definition: 83,
    name: "Harbour Nights",
    description: "For players whose identity we know.",
    amount: 20,
    toWager: 200,
    needsIdentity: true,
  },
  {
    ...welcome,
    id: 508,
    definition: 84,
    name: "February thank-you",
    description: "It was good to have you with us.",
    amount: 10,
    toWager: 100,
    expires: now - 2 * day,
  },
  {
    id: 509,
    kind: "free spins",
    definition: 91,
    name: "Twenty spins on the house",
    description: "What they win is yours.",
    amount: 20,
    game: 1012,
  },
  {
    id: 510,
    kind: "free spins",
    definition: 92,
    name: "Ten spins for your birthday",
    description: "For the game of the month. We tell you on the first which one it is.",
    amount: 10,
  },
  {
    id: 511,
    kind: "free spins",
    definition: 93,
    name: "Five spins to warm up",
    description: "What they win is yours.",
    amount: 5,
    game: 1017,
    isClaimed: true,
  },
];

/** The bonus history from before the world began; `ago` in seconds. */
const past = [
  { ago: 40 * day, product: "Sport", amount: 5, what: "bonus 440 claimed" },
  { ago: 39 * day, product: "Sport", amount: -5, what: "bet 68120" },
  { ago: 30 * hour, product: "Casino", amount: 50, what: "bonus 505 claimed" },
  { ago: 20 * hour, product: "Sport", amount: 5, what: "bonus 502 claimed" },
  { ago: 6 * hour, product: "Casino", amount: -2, what: "bet 69811", game: "Glass Harbor" },
  { ago: 6 * hour - 20, product: "Casino", amount: 4, what: "win of 69811", game: "Glass Harbor" },
  { ago: 5 * hour, product: "Casino", amount: -2, what: "bet 69874", game: "Tin Orchard" },
  { ago: 2 * hour, product: "Sport", amount: 10, what: "bonus 501 claimed" },
] as const;

export function giveDemoBonuses({ bonuses }: Player, now: number) {
  // The flag is split off so that it doesn't end up in the stored bonus.
  for (const { isClaimed, ...terms } of demoBonuses(now)) {
    const bonus = bonuses.give(terms);
    // Must follow give, which stores the bonus as merely offered. Bonus 506 still waits after
    // this, until a deposit comes in.
    if (isClaimed) bonuses.claim(bonus);
  }
  // The amounts have to add up to what the active bonuses are worth, because the history page
  // calculates backwards from that. Sport: 5 - 5 + 5 + 10 = 15, for bonuses 501 and 502. Casino:
  // 50 - 2 + 4 - 2 = 50, for bonus 505.
  const changes = past.map(({ ago, ...change }) => ({ ...change, time: now - ago }));
  // Replaces the contents and not the array, which is a readonly field. Before the loop this would
  // be too early: the claims of 501, 502 and 505 would then appear twice.
  bonuses.changes.splice(0, bonuses.changes.length, ...changes);
}
