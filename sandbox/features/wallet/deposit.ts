/*
 * Registers the commands with which a player looks up payment forms and pays money in. A deposit
 * passes the checks of the request, the limits and the payment method, and only then becomes an
 * open payment in `payments`. The method's kind of answer then picks an entry of `answers`, which
 * settles the payment at once, schedules that, or sends the app to a page under `/payments/`. The
 * later steps find the payment by its id.
 */
import type { Json, JsonObject } from "../../../src/core/backend/protocol";
import { isJsonObject } from "../../query/conditions";
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import { refuse } from "../betslip/refuse";
import { sayIn } from "../content/languages";
import { playerOf } from "../players";
import { findMethod, formOf, type PaymentAnswer, voucherFields } from "./methods";
import { countDeposits, type OpenPayment, type OpenPayments } from "./OpenPayments";
import { type RememberedWallets, readWallet } from "./RememberedWallets";

/** Highest deposit for players whose identity isn't verified. */
const maxUnproved = 500;

/** Milliseconds until a bank transfer arrives, which in reality takes hours. */
const transferTime = 60_000;

export function deposit(world: World, payments: OpenPayments, wallets: RememberedWallets) {
  world.command("get_client_pre_calculation", (_params, connection) => ({
    details: { DepositCount: countDeposits(playerOf(connection)) },
  }));

  world.command("accept_terms_conditions", (_params, connection) => {
    playerOf(connection).change({ active_step_state: 0 });
    return { result: 0 };
  });

  world.command("get_saved_wallet_fields", ({ service_id, payment_type }, connection) => {
    const player = playerOf(connection);
    const method = findMethod(service_id);
    if (!method) throw new Refusal(codes.badRequest);
    // Every value other than "deposit", a missing one included, gets the withdrawal form.
    const direction = payment_type === "deposit" ? "deposit" : "withdraw";
    const say = sayIn(connection.session?.language);
    const form = formOf(method, direction, say, wallets.cardsOf(player));
    // Withdrawals to an e-mail address only go to the player's own.
    const isFixed = ({ name }: JsonObject) => direction === "withdraw" && name === "email";
    const value = player.profile.fields.email ?? "";
    // Copies the field instead of writing to it, so the form that `formOf` returned stays as it
    // was.
    const fields = form.map((field) => (isFixed(field) ? { ...field, value } : field));
    return { status: "ok", fields };
  });

  world.command("deposit_v2", ({ amount, payer, service }, connection) => {
    const player = playerOf(connection);
    const method = findMethod(service);
    const money = Number(amount);
    // `!(money > 0)` also catches the NaN that `Number` makes of a missing or unreadable amount;
    // `money <= 0` would let it through.
    if (!method?.deposit || !isJsonObject(payer) || !(money > 0))
      throw new Refusal(codes.badRequest);
    const { minimum, maximum = Number.POSITIVE_INFINITY } = method.deposit;
    if (money < minimum || money > maximum) throw refuse("InvalidAmount");
    // Only an explicit `false` sets this limit, and exactly 500 still passes.
    if (player.profile.fields.is_verified === false && money > maxUnproved) {
      throw refuse("MaxDepositAmount");
    }
    if (method.answer === "refused") throw refuse("PaymentSystemNotAvailable");
    // Without a PIN, the app gets a longer form to draw and no payment begins. The voucher fields
    // go between the form's first and last field. The next request, with the PIN, passes this step
    // and is paid by `pay`.
    if (method.answer === "more fields" && !payer.pin) {
      const say = sayIn(connection.session?.language);
      const form = formOf(method, "deposit", say);
      const fields = [...form.slice(0, 1), ...voucherFields(say), ...form.slice(-1)];
      return { method: "formDraw", fields };
    }
    // Begins only after all checks, so a refused request leaves no open payment behind. Amount
    // times percent is the tax in cents, hence rounding before the division: 250 at 5 percent
    // gives 1250, so 12.5.
    const payment = payments.begin({
      player,
      method,
      amount: money,
      wayBack: isJsonObject(payer.status_urls) ? payer.status_urls : {},
      purse: payer.forProduct === "casino" ? "casino_balance" : "balance",
      tax: Math.round(money * (method.taxPercent ?? 0)) / 100,
      wallet: readWallet(method, payer, player),
    });
    return answers[method.answer](world, payments, payment);
  });
}

/**
 * Makes the reply to the app, and settles or schedules the payment where no page is involved.
 */
type Answer = (world: World, payments: OpenPayments, payment: OpenPayment) => Json;

const pay: Answer = (_world, payments, { id }) => {
  payments.pay(id);
  return { status: "finish_status", action: "", method: "message" };
};

/**
 * The HTTP method is fixed when `answers` is built; the host and the payment come with each
 * request.
 */
const openPage =
  (method: string): Answer =>
  ({ host }, _payments, { id, amount }) => ({
    action: `http://${host}/payments/${id}`,
    method,
    fields: [
      { name: "sum", value: String(amount) },
      { name: "shop", value: "Rivolo & friends" },
    ] satisfies JsonObject[],
  });

/**
 * The `Record` type demands an entry for each `PaymentAnswer`, so a new kind doesn't compile
 * without one. That's also why "refused" has one, though `deposit_v2` throws before it gets here.
 */
const answers: Readonly<Record<PaymentAnswer, Answer>> = {
  page: openPage("GET"),
  "posted page": openPage("POST"),
  "outside browser": openPage("GET"),
  "more fields": pay,
  "done at once": pay,
  refused: pay,
  // Replies immediately; the money is booked by the callback once the world's clock has moved on
  // by `transferTime`.
  pending: (world, payments, { id }) => {
    world.clock.after(transferTime, () => payments.pay(id));
    return { status: "pending_message", action: "", message: "Your payment takes some time." };
  },
};
