import type { Random } from "../../Random";

/** One line of a player's balance history, beside what the world itself has booked. */
export interface NotedMovement {
  readonly time: number;
  readonly amount: number;
  /** As `Player.book` names it. */
  readonly what: string;
  readonly balance: number;
  readonly through?: string;
  readonly game?: string;
  /** The single bets and wins of an evening at one game. */
  readonly parts?: readonly { readonly time: number; readonly amount: number }[];
}

const day = 86_400;

const cents = (amount: number) => Math.round(amount * 100) / 100;

const ways = ["Credit or debit card", "Velmo Wallet", "Orrin Bank"];
const games = ["Lantern Row and the Seven Paper Dragons", "Copper Comet", "Blue Harbour Roulette"];

/** What happened in the month before the world began, the latest first. It ends with this balance. */
export function formerMovements(random: Random, end: number, lastBalance: number): NotedMovement[] {
  const movements: NotedMovement[] = [];
  let balance = lastBalance;
  for (let time = end - 3600; time > end - 30 * day; time -= random.between(0.05, 0.9) * day) {
    const { amount, ...rest } = invent(random, Math.round(time));
    // Nobody had less than nothing before.
    const sound = balance - amount < 0 ? -cents(random.between(1, 20)) : amount;
    const movement = sound === amount ? { amount, ...rest } : { amount: sound, what: "bet 1" };
    movements.push({ time: Math.round(time), balance, ...movement });
    balance = cents(balance - sound);
  }
  return movements;
}

function invent(random: Random, time: number): Omit<NotedMovement, "balance" | "time"> {
  const kind = random.next();
  if (kind < 0.15) {
    return { what: "deposit 1", amount: random.pick([20, 50, 100]), through: random.pick(ways) };
  }
  if (kind < 0.22) {
    return { what: "withdrawal 1", amount: -random.pick([50, 150]), through: random.pick(ways) };
  }
  if (kind < 0.4) {
    const parts = Array.from({ length: 6 }, (_, index) => ({
      time: time - index * 40,
      amount: index % 3 === 2 ? cents(random.between(1, 5)) : -1.5,
    }));
    const amount = cents(parts.reduce((sum, part) => sum + part.amount, 0));
    return { what: "game", amount, parts, game: random.pick(games) };
  }
  if (kind < 0.65) return { what: "win of bet 1", amount: cents(random.between(5, 90)) };
  return { what: "bet 1", amount: -random.pick([2, 5, 10, 25]) };
}
