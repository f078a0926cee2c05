import type { PlacedBet, Player } from "../../Player";
import type { Random } from "../../Random";
import type { World } from "../../World";
import { manyBets } from "../my_bets/manyBets";
import { makeUpMonth, pickWay } from "./makeUpMonth";

/** One line of a player's balance history, beside what the world itself has booked. */
export interface NotedMovement {
  readonly time: number;
  readonly amount: number;
  /** As `Player.book` names it. */
  readonly what: string;
  readonly balance: number;
  /** The profile's field that it changed; unset: the usual balance. */
  readonly purse?: string;
  readonly through?: string;
  readonly game?: string;
  /** The single bets and wins of an evening at one game. */
  readonly parts?: readonly { readonly time: number; readonly amount: number }[];
}

/** Money that moved, whatever was there. */
export type Happening = Omit<NotedMovement, "balance">;

/** What moved a player's money before the world began, the latest first. */
export type FormerMovements = (player: Player) => readonly NotedMovement[];

const cashedOut = 5;

/** People pay in and out in whole notes. */
const note = 50;

/** The movements tell of the bets that the player has, and the withdrawals follow them. */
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
    // Nobody is paid before it's known who they are.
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
 * Tells what the balance was each time, back from the last one. Whoever won much has paid it out, and
 * whoever lost much had paid it in before.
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
