import type { Json, JsonMap } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import { isMap } from "../../query/conditions";
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import { refuse } from "../betslip/refuse";
import { sayIn } from "../content/languages";
import { playerOf } from "../players";
import { checkActionCode } from "./identity";
import { findMethod, type PaymentMethod } from "./methods";

/** What a method takes of a withdrawal, in percent, by its id. Who orders one has to agree to it. */
const fees: Readonly<Record<number, number>> = { 47: 5 };

/** Someone looks at each withdrawal first. Till then it can be taken back. */
const timeToPay = 10 * 60_000;

/** Of each balance, as much as this was given by the house, and has to be played with. */
const unplayed = 50;

const statuses = { pending: 2, paid: 3, takenBack: -1, refused: -2 };

interface Withdrawal {
  readonly id: number;
  readonly amount: number;
  readonly purse: string;
  readonly name: string;
  readonly date: number;
  status: number;
  paidTime: number;
}

const purseOf = (product: Json | undefined) =>
  String(product).toLowerCase() === "casino" ? "casino_balance" : "balance";

const limitOf = (player: Player, purse: string) => Math.max(player.balanceOf(purse) - unplayed, 0);

const round = (amount: number) => Math.round(amount * 100) / 100;

/** Money that goes out: each withdrawal is booked when it's ordered, and once more if it's taken back. */
export function withdrawal(world: World) {
  const lists = new WeakMap<Player, Withdrawal[]>();
  let lastId = 7_712_033;

  const listOf = (player: Player) => {
    const list = lists.get(player) ?? formerWithdrawals(world.clock.seconds);
    lists.set(player, list);
    return list;
  };

  world.command("get_client_withdrawable_balance", ({ product }, connection) => {
    const limit = limitOf(playerOf(connection), purseOf(product));
    const details = { Limit: limit, UnplayedAmount: unplayed, UnplayedFee: 5, FeePercentage: 10 };
    return { details };
  });

  world.command("withdraw_v2", (params, connection) => {
    const player = playerOf(connection);
    const { amount: given, payee, service } = params;
    const method = findMethod(service);
    const amount = Number(given);
    if (!method?.withdrawal || !isMap(payee) || !(amount > 0)) throw new Refusal(codes.badRequest);
    checkActionCode(player, params);
    if (player.profile.fields.is_verified === false) throw restricted();
    const purse = purseOf(payee.forProduct);
    const { minimum, maximum = Number.POSITIVE_INFINITY } = method.withdrawal;
    if (amount < minimum || amount > Math.min(maximum, limitOf(player, purse))) {
      throw refuse("InvalidAmount");
    }
    const percent = fees[method.id] ?? 0;
    if (payee.precheck === true && percent > 0) return { Data: describeFee(amount, percent) };

    const id = ++lastId;
    player.book(-amount, `withdrawal ${id}`, purse);
    const name = sayIn(connection.session?.language)(method.title);
    const date = world.clock.seconds;
    const ordered = { id, amount, purse, name, date, status: statuses.pending, paidTime: 0 };
    listOf(player).unshift(ordered);
    world.clock.after(timeToPay, () => pay(ordered, world.clock.seconds));
    return answerOf(method);
  });

  world.command("get_withdrawals", (_params, connection) => ({
    result_status: "OK",
    withdrawal_requests: { request: listOf(playerOf(connection)).map(describe) },
  }));

  world.command("withdraw_cancel", ({ id }, connection) => {
    const player = playerOf(connection);
    const found = listOf(player).find((one) => one.id === id);
    if (found?.status !== statuses.pending) throw new Refusal(codes.badRequest);
    found.status = statuses.takenBack;
    player.book(found.amount, `withdrawal ${found.id} taken back`, found.purse);
    return { result: 0 };
  });
}

const restricted = () => {
  const reason = "ClientRestrictedForActionWithdraw";
  return new Refusal(0, { HasError: true, ErrorId: reason, message: reason });
};

const describeFee = (amount: number, percent: number): JsonMap => {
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
  if (ordered.status !== statuses.pending) return;
  ordered.status = statuses.paid;
  ordered.paidTime = seconds;
}

const describe = ({ id, amount, name, date, status, paidTime }: Withdrawal): JsonMap => ({
  id,
  date,
  paid_time: paidTime,
  status,
  amount,
  payment_system_name: name,
  is_cancelable: status === statuses.pending,
});

/** What players have had paid out before the world began. */
function formerWithdrawals(now: number): Withdrawal[] {
  const day = 24 * 60 * 60;
  const former = (id: number, name: string, amount: number, status: number, daysAgo: number) => {
    const date = now - daysAgo * day;
    const paidTime = status === statuses.paid ? date + 4860 : 0;
    return { id, name, amount, status, date, paidTime, purse: "balance" };
  };
  return [
    former(7_698_120, "Velmo Wallet", 80, statuses.paid, 2),
    former(7_640_951, "Savings Banks of Upper Saltmarsh", 12_450, statuses.refused, 11),
    former(7_611_470, "Credit or debit card", 20, statuses.takenBack, 15),
  ];
}
