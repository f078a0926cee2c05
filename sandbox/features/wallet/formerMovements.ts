import type { PlacedBet, Player } from "../../Player";
import type { Random } from "../../Random";
import type { World } from "../../World";
import { manyBets } from "../my_bets/manyBets";
import { makeUpMonth, pickWay } from "./makeUpMonth";

/** A row of the balance history from before the world began. */
export interface NotedMovement {
  readonly time: number;
  readonly amount: number;
  /** The reason, in the format of `Player.book`. */
  readonly what: string;
  readonly balance: number;
  /** The profile's field with the balance that changed. Unset: "balance". */
  readonly purse?: string;
  readonly through?: string;
  readonly game?: string;
  /** Single stakes and wins of one session with a game. */
  readonly parts?: readonly { readonly time: number; readonly amount: number }[];
}

/** A transaction without the balance after it, which `keepBook` adds. */
export type Happening = Omit<NotedMovement, "balance">;

/** Returns a player's transactions from before the world began, latest first. */
export type FormerMovements = (player: Player) => readonly NotedMovement[];

const cashedOut = 5;

/** Deposits and withdrawals are multiples of this. */
const note = 50;

/** Generates a history that matches the player's bets and withdrawals. */
export function formerMovements(world: World): FormerMovements {
  const began = world.clock.seconds;
  const fillBets = manyBets(world);
  const books = new WeakMap<Player, readonly NotedMovement[]>();

  const makeUp = (player: Player): readonly NotedMovement[] => {
    if (!player.hasPast) return [];
    fillBets(player);
    const [first] = player.movements.filter(({ purse }) => purse === "balance");
    const end = Math.min(began, first?.time ?? began);
    const balance = first ? first.balance - first.amount : player.balanceOf();
    const random = world.random(`history of ${player.username}`);
    const bets = [...player.bets.values()].flatMap(movementsOf).filter(({ time }) => time < end);
    // Withdrawals need a verified identity.
    const canWithdraw = player.profile.fields.is_verified === true;
    const happenings = [...makeUpMonth(random, end, canWithdraw), ...bets];
    happenings.sort((one, other) => other.time - one.time);
    return keepBook(random, happenings, { time: end, balance });
  };

  return (player) => {
    const book = books.get(player) ?? makeUp(player);
    books.set(player, book);
    return book;
  };
}

function movementsOf({ id, date_time, amount, calc_date, payout, outcome }: PlacedBet) {
  const stake = { time: Number(date_time), what: `bet ${id}`, amount: -Number(amount) };
  const what = `${outcome === cashedOut ? "cash-out" : "win"} of bet ${id}`;
  return payout ? [stake, { time: Number(calc_date), what, amount: Number(payout) }] : [stake];
}

/**
 * Adds the balance to each transaction, from the latest backwards. Inserts deposits and withdrawals that
 * keep it above zero and in a usual range.
 */
function keepBook(
  random: Random,
  happenings: readonly Happening[],
  last: Pick<NotedMovement, "time" | "balance">,
): readonly NotedMovement[] {
  const book: NotedMovement[] = [];
  const max = Math.max(8 * note, last.balance);
  let { balance } = last;
  let id = 7_600_000;
  const add = (movement: Happening) => {
    book.push({ ...movement, balance });
    balance = Math.round((balance - movement.amount) * 100) / 100;
  };
  for (const [index, happening] of happenings.entries()) {
    const through = pickWay(random);
    const between = (other: { readonly time: number } = last) =>
      Math.round((happening.time + other.time) / 2);
    const missing = Math.ceil((happening.amount - balance) / note) * note;
    if (missing > 0) {
      const time = between(book.at(-1));
      add({ time, what: `withdrawal ${--id}`, amount: -missing, through });
    }
    add(happening);
    const former = happenings[index + 1];
    if (balance > max && former) {
      const amount = random.pick([1, 2, 4]) * note;
      add({ time: between(former), what: `deposit ${--id}`, amount, through });
    }
  }
  return book;
}
