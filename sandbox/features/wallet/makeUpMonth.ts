/*
 * Makes up a player's recent balance history from a random source, counting back from a given end
 * in seconds. Casino sessions come first in the list, then withdrawals if the player may withdraw,
 * so the list as a whole isn't sorted by time. The texts of the withdrawals matter, because
 * withdrawal.ts matches them to tell paid, refused and cancelled ones apart.
 */
import type { Random } from "../../Random";
import type { Happening } from "./formerMovements";

const [minute, day] = [60, 86_400];

/** Names of games in the casino's catalog. */
const games = ["Midnight Cards", "Sapphire Reels", "Clockwork Tide"];

const ways = ["Credit or debit card", "Velmo Wallet", "Orrin Bank"];

export const pickWay = (random: Random): string => random.pick(ways);

/**
 * Transactions of the last month for any player with a history: sessions in the casino, and withdrawals.
 */
export function makeUpMonth(random: Random, end: number, canWithdraw: boolean): Happening[] {
  // An ending adds a second movement half an hour later that returns the money. It's put first, so
  // the pair runs from newest to oldest.
  const withdraw = (id: number, daysAgo: number, amount: number, ending?: string): Happening[] => {
    const time = Math.round(end - daysAgo * day);
    const through = pickWay(random);
    const order = { time, what: `withdrawal ${id}`, amount: -amount, through };
    return ending ? [{ ...order, time: time + 30 * minute, what: ending, amount }, order] : [order];
  };
  const evenings: Happening[] = [];
  for (let time = end - 0.4 * day; time > end - 30 * day; time -= random.between(2, 5) * day) {
    evenings.push(playFor(random, Math.round(time)));
  }
  if (!canWithdraw) return evenings;
  return [
    ...evenings,
    ...withdraw(7_698_120, 0.04, 150),
    ...withdraw(7_640_951, 11.2, 60, "refund of withdrawal 7640951"),
    ...withdraw(7_611_470, 15.3, 20, "withdrawal 7611470 taken back"),
  ];
}

function playFor(random: Random, time: number): Happening {
  // Six rounds, 40 seconds apart, going back from the session's time. The third and sixth win 1 to
  // 5, the other four cost 1.50, so a session ends between -4 and +4.
  const parts = Array.from({ length: 6 }, (_, index) => ({
    time: time - index * 40,
    amount: index % 3 === 2 ? Math.round(random.between(100, 500)) / 100 : -1.5,
  }));
  // The parts are summed as floating-point numbers, so the total is rounded to cents below.
  const total = parts.reduce((sum, part) => sum + part.amount, 0);
  return {
    time,
    what: "game",
    amount: Math.round(total * 100) / 100,
    parts,
    game: random.pick(games),
  };
}
