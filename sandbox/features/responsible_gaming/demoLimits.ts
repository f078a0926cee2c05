import { Player } from "../../Player";
import type { World } from "../../World";
import { newProfile } from "../players";
import type { Calendar } from "./Calendar";
import { type KindName, LimitBook, type Period } from "./LimitBook";

const day = 86_400;

/** About half of each is used up by the transactions in `former`. */
const limits: Readonly<Record<KindName, Partial<Record<Period, number>>>> = {
  deposit: { daily: 50, weekly: 150, monthly: 400 },
  "sport bet": { single: 25, daily: 40, weekly: 100, monthly: 300 },
  "casino bet": { single: 10, daily: 20, weekly: 60, monthly: 200 },
  "sport loss": { daily: 40, weekly: 100, monthly: 300 },
  "casino loss": { daily: 20, weekly: 60, monthly: 200 },
  "net deposit": { monthly: 400 },
  balance: { daily: 500 },
  time: { daily: 120, weekly: 600, monthly: 2400 },
};

const firstBet = 50_000;

/** Transactions of today, some days ago and some weeks ago; `ago` in seconds. */
const former = [
  { ago: 0.1 * day, deposit: 25, bets: 20, games: 10, minutes: 60 },
  { ago: 3 * day, deposit: 50, bets: 30, games: 20, minutes: 240 },
  { ago: 20 * day, deposit: 125, bets: 100, games: 70, minutes: 900 },
];

/**
 * Adds the player "demo-limits". Half of each limit is used up, and the daily deposit limit is about to
 * be raised.
 */
export function openDemoLimits(world: World, calendar: Calendar): LimitBook {
  const given = {
    username: "demo-limits",
    first_name: "Lia",
    last_name: "Maro",
    phone: "49151103001",
  };
  const profile = newProfile({ ...given, balance: 250 }, 3001);
  const player = new Player(given.username, "demo", profile, () => world.clock.seconds);
  player.hasPast = true;
  world.players.set(player.username, player);

  const book = new LimitBook(player, calendar);
  const now = world.clock.seconds;
  const sum = former.reduce((total, { deposit, bets, games }) => total + deposit - bets - games, 0);
  let balance = player.balanceOf() - sum;
  for (const { ago, deposit, bets, games, minutes } of former.toReversed()) {
    const time = Math.round(now - ago);
    const note = (what: string, amount: number) => {
      const id = player.movements.length + 1;
      balance += amount;
      player.movements.push({ id, time, amount, what, purse: "balance", balance });
    };
    note("deposit 1", deposit);
    note(`bet ${firstBet + player.movements.length}`, -bets);
    note("game 401012", -games);
    book.playedMinutes.push({ time, minutes });
  }
  for (const [kind, values] of Object.entries(limits)) {
    for (const [period, value] of Object.entries(values)) {
      book.set(kind as KindName, period as Period, value);
    }
  }
  book.set("deposit", "daily", 100);
  // Spreads the changes over the last weeks, one a day.
  const dated = book.changes.map((change, index) => ({ ...change, Created: now - index * day }));
  book.changes.splice(0, dated.length, ...dated);
  return book;
}
