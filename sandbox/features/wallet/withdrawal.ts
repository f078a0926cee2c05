/*
 * Handles withdrawals from request to payout. A request passes a series of checks, takes the money
 * from the balance, joins the player's list as pending and is paid by a timer unless the player
 * cancels first. The list is shared by the request, listing and cancelling commands, and starts
 * with withdrawals read from the earlier balance history. What can be withdrawn is the balance
 * minus the money that still has to be bet with.
 */
import type { Json, JsonObject } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import { isJsonObject } from "../../query/conditions";
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import { refuse } from "../betslip/refuse";
import { type Say, sayIn, type Text } from "../content/languages";
import { playerOf } from "../players";
import type { FormerMovements, NotedMovement } from "./formerMovements";
import { checkActionCode } from "./identity";
import { findMethod, type PaymentMethod } from "./methods";

/** Withdrawal fees in percent, by the payment method's id. Players must agree to them first. */
const fees: Readonly<Record<number, number>> = { 47: 5 };

/** Fee in percent on money that wasn't bet with. */
const unplayedFee = 10;

/** Milliseconds until a withdrawal is paid. Until then the player can cancel it. */
const timeToPay = 10 * 60_000;

/** The part of the initial balance that players with a history have yet to bet with. */
const given = 50;

const statuses = { pending: 2, paid: 3, cancelled: -1, refused: -2 };

interface Withdrawal {
  readonly id: number;
  readonly amount: number;
  /**
   * Remembered so that cancelling returns the money to the balance it came from.
   */
  readonly purse: string;
  /**
   * New withdrawals keep the method's title in all languages, while former ones have the plain
   * string noted in the history.
   */
  readonly name: Text | string;
  readonly date: number;
  status: number;
  /**
   * In seconds, and 0 unless the withdrawal was paid.
   */
  paidTime: number;
}

/**
 * Whatever isn't "casino" in some mix of cases, even a missing product, means the main balance.
 */
const purseOf = (product: Json | undefined) =>
  String(product).toLowerCase() === "casino" ? "casino_balance" : "balance";

const round = (amount: number) => Math.round(amount * 100) / 100;

/** How much the player still has to bet with: deposits count up, stakes of any kind count down. */
const countUnplayed = ({ hasPast, movements }: Player): number =>
  movements.reduce(
    (left, { what, amount }) => {
      // Winnings can share a prefix with stakes, so the sign tells them apart.
      const isStake = /^(bet|game) /.test(what) && amount < 0;
      const isCounted = isStake || /^(deposit|tax|refund of bet)\b/.test(what);
      // Stopping at 0 after each step keeps extra stakes from counting towards later deposits:
      // with 50 left, stakes of 80 give 0, and a deposit of 20 then gives 20, not -10. The result
      // therefore depends on the order of the movements.
      return isCounted ? Math.max(round(left + amount), 0) : left;
    },
    hasPast ? given : 0,
  );

/**
 * With 50 unplayed, a balance of 200 allows 150 and a balance of 30 allows 0.
 */
const limitOf = (player: Player, purse: string) =>
  Math.max(round(player.balanceOf(purse) - countUnplayed(player)), 0);

/** Withdrawals. The money leaves the balance at the request, and returns if the player cancels it. */
export function withdrawal(world: World, findFormer: FormerMovements) {
  const lists = new WeakMap<Player, Withdrawal[]>();
  // Starts above the ids in makeUpMonth.ts, so new withdrawals don't clash with those.
  let lastId = 7_712_033;

  const listOf = (player: Player) => {
    // The history is read the first time only. From then on the stored list is the record,
    // including changed statuses.
    const list = lists.get(player) ?? formerWithdrawals(findFormer(player));
    lists.set(player, list);
    return list;
  };

  world.command("get_client_withdrawable_balance", ({ product }, connection) => {
    const player = playerOf(connection);
    // For 50 unplayed, the fee reported below is 5.
    const unplayed = countUnplayed(player);
    return {
      details: {
        Limit: limitOf(player, purseOf(product)),
        UnplayedAmount: unplayed,
        UnplayedFee: round((unplayed * unplayedFee) / 100),
        FeePercentage: unplayedFee,
      },
    };
  });

  world.command("withdraw_v2", (params, connection) => {
    const player = playerOf(connection);
    // `given` is the requested amount here and hides the constant of the same name.
    const { amount: given, payee, service } = params;
    const method = findMethod(service);
    const amount = Number(given);
    if (!method?.withdrawal || !isJsonObject(payee) || !(amount > 0))
      throw new Refusal(codes.badRequest);
    // The result isn't used, so this check can stop the request only by throwing.
    checkActionCode(player, params);
    if (player.profile.fields.is_verified === false) throw restricted();
    const purse = purseOf(payee.forProduct);
    const { minimum, maximum = Number.POSITIVE_INFINITY } = method.withdrawal;
    if (amount < minimum || amount > Math.min(maximum, limitOf(player, purse))) {
      throw refuse("InvalidAmount");
    }
    const percent = fees[method.id] ?? 0;
    // A precheck has passed the checks above but books nothing: it returns the fee for the player
    // to agree to. For 200 by card, that's a fee of 10 and 190 to transfer.
    if (payee.precheck === true && percent > 0) return { Data: describeFee(amount, percent) };

    const id = ++lastId;
    player.book(-amount, `withdrawal ${id} by ${method.title[0]}`, purse);
    const date = world.clock.seconds;
    // The list and the timer share this object, so a payout or a cancellation is visible to both.
    const ordered = {
      id,
      amount,
      purse,
      name: method.title,
      date,
      status: statuses.pending,
      paidTime: 0,
    };
    listOf(player).unshift(ordered);
    world.clock.after(timeToPay, () => pay(ordered, world.clock.seconds));
    return answerOf(method);
  });

  world.command("get_withdrawals", (_params, connection) => ({
    result_status: "OK",
    withdrawal_requests: {
      request: listOf(playerOf(connection)).map(describeTo(sayIn(connection.session?.language))),
    },
  }));

  world.command("withdraw_cancel", ({ id }, connection) => {
    const player = playerOf(connection);
    const found = listOf(player).find((one) => one.id === id);
    // An unknown id leaves `found` undefined, which fails this comparison too. A second
    // cancellation also stops here, so the money can't be returned twice.
    if (found?.status !== statuses.pending) throw new Refusal(codes.badRequest);
    found.status = statuses.cancelled;
    player.book(found.amount, `withdrawal ${found.id} taken back`, found.purse);
    return { result: 0 };
  });
}

const restricted = () => {
  const reason = "ClientRestrictedForActionWithdraw";
  return new Refusal(0, { HasError: true, ErrorId: reason, message: reason });
};

const describeFee = (amount: number, percent: number): JsonObject => {
  const fee = round((amount * percent) / 100);
  return {
    CommissionAmount: fee,
    CommissionPercentage: percent,
    CommissionType: 1,
    TransferableAmount: round(amount - fee),
  };
};

const answerOf = ({ answer }: PaymentMethod): Json =>
  answer === "pending"
    ? { status: "pending_message", action: "", message: "We look at each withdrawal first." }
    : { status: "finish_status", action: "", method: "message" };

function pay(ordered: Withdrawal, seconds: number) {
  // Cancelling doesn't stop the timer, so it still fires later and must leave a cancelled
  // withdrawal alone.
  if (ordered.status !== statuses.pending) return;
  ordered.status = statuses.paid;
  ordered.paidTime = seconds;
}

/**
 * Takes the language first, so that the result can be passed straight to `map`.
 */
const describeTo =
  (say: Say) =>
  ({ id, amount, name, date, status, paidTime }: Withdrawal): JsonObject => ({
    id,
    date,
    paid_time: paidTime,
    status,
    amount,
    payment_system_name: say(name),
    is_cancelable: status === statuses.pending,
  });

/** Earlier withdrawals, derived from the balance history. */
const formerWithdrawals = (movements: readonly NotedMovement[]): Withdrawal[] =>
  movements.flatMap(({ what, amount, time: date, through = "" }) => {
    // The pattern ends after the digits, so the movements that return money aren't taken for
    // withdrawals of their own. The empty array makes `flatMap` drop them.
    if (!/^withdrawal \d+$/.test(what)) return [];
    const has = (other: string) => movements.some((movement) => movement.what === other);
    const isCancelled = has(`${what} taken back`);
    const isRefused = has(`refund of ${what}`);
    // In the month made up in makeUpMonth.ts, 7611470 is cancelled, 7640951 refused and 7698120
    // paid.
    const status = isCancelled ? statuses.cancelled : isRefused ? statuses.refused : statuses.paid;
    // `date` is in seconds and `timeToPay` in milliseconds, so 600 is added.
    const paidTime = status === statuses.paid ? date + timeToPay / 1000 : 0;
    const id = Number(what.split(" ")[1]);
    // The history notes a withdrawal as a negative amount, but the list shows it as positive.
    return { id, name: through, amount: -amount, status, date, paidTime, purse: "balance" };
  });
