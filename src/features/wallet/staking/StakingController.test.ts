/*
 * Checks `StakingController` against a fake backend and a fake player. The first test runs each
 * order through `faultTest`; the others cover loading, forgetting and reloading a player's data,
 * and a refused order. They play the backend by answering or refusing requests by their `rid`.
 * `openStaking` starts each controller, and each test sees to its disposal.
 */
import { expect, test } from "vitest";
import type { Backend } from "@/core/backend/Backend";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { readAmount } from "@/core/formats/readAmount";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { faultTest } from "~tests/faultTest";
import type { World } from "../../../../sandbox/World";
import { StakingController, type StakingOrder } from "./StakingController";

/**
 * Without `start()` the controller wouldn't follow the player, and `forget()` and `load()` below
 * would have no effect on it.
 */
function openStaking(backend: Backend) {
  const player = new FakePlayer();
  const staking = new StakingController(backend, player);
  staking.start();
  return { staking, player };
}

/**
 * `readAmount` may give no amount, hence the `!`; 100 is readable.
 */
const amount = readAmount(100)!;

test.each(["stake", "unstake"] as const)("whatever goes wrong, one tap is one %s", (order) =>
  faultTest({
    command: order,
    start(backend, world) {
      const player = world.players.get("demo")!;
      player.change({ currency: "KZQ" });
      // Tokens are booked both as free and as staked, so that the same setup covers an order of
      // 100 in either direction.
      player.book(1000, "tokens");
      player.book(1000, "tokens", "staked_balance");
      const { staking } = openStaking(backend);
      // Set by `onDone`, which the controller calls only for an accepted order. It is what the
      // player was told, while `countDone` looks at what was booked.
      let isToldDone = false;
      return {
        tap: () =>
          staking.send(order, amount, () => {
            isToldDone = true;
          }),
        isToldDone: () => isToldDone,
        dispose: () => staking.dispose(),
      };
    },
    countDone: (world) => countOrders(world, order),
  }),
);

/**
 * Only negative movements count, so an order that is booked as a debit and a credit counts once.
 * The space after the name keeps longer words with the same beginning out.
 */
const countOrders = ({ players }: World, order: StakingOrder) =>
  players
    .get("demo")!
    .movements.filter(({ what, amount }) => what.startsWith(`${order} `) && amount < 0).length;

test("what is known of a player is theirs alone, and comes back with the next profile", () => {
  const backend = new FakeBackend();
  const { staking, player } = openStaking(backend);
  const { stakeBalance, stakeHistory, stakedTokenPrice } = staking;
  stakeBalance.watch();
  stakeHistory.watch();
  stakedTokenPrice.watch();
  // The login requests "GET_RATES", too: its answer is about other currencies.
  backend.answer("GET_RATES", { details: { currencies: [{ amount: 0.00000004 }] } });
  // This answer must not replace the token's price: the value expected below is still the one from
  // "GET_RATES".
  backend.answer("GET_RATES_2", { details: { currencies: [{ amount: 1.08 }] } });
  backend.answer("GET_STAKE_BALANCE", { data: { balance: 15.5, rate: "12" } });
  backend.answer("GET_STAKE_HISTORY", { data: [{ order_id: 0, amount: 15.5 }] });
  // Comes after the balance's answer, because the rate is read from it at this moment. 1000 at 12
  // percent gives 120 a year, 120 / 12 = 10 a month and 120 / 365 = 0.3288 a day.
  staking.updateEstimates("1000");
  const { yearly, monthly, daily } = staking.estimates;
  expect([yearly, monthly, daily].map((value) => value.toFixed(4))).toEqual([
    "120.0000",
    "10.0000",
    "0.3288",
  ]);
  // JavaScript would write this price as 4e-8, so the reader has to spell it out. The order id 0
  // has to survive as "0", although it is falsy.
  expect([stakedTokenPrice.value, stakeHistory.value[0]]).toMatchObject([
    "0.00000004",
    { orderId: "0", amount: "15.5", clientId: "" },
  ]);

  // The logout takes the resources back to their initial values and the estimates to zero.
  player.forget();
  expect([stakeBalance.value, stakeHistory.value, staking.estimates.yearly.toNumber()]).toEqual([
    undefined,
    [],
    0,
  ]);
  // Drops what was sent before, so that the next list holds the reload alone.
  backend.takeSent();
  player.load();
  // The rewards are missing because nothing watches them in this test. The rest follows the order
  // of the controller's `answers`.
  expect(backend.takeSent().map(({ command }) => command)).toEqual([
    "get_rates",
    "get_stake_balance",
    "get_stake_history",
  ]);
  backend.refuse("GET_STAKE_HISTORY");
  expect(stakeHistory.status).toBe("error");
  staking.dispose();
});

test("a refused order says why, and the amount stays", () => {
  const backend = new FakeBackend();
  const { staking } = openStaking(backend);
  let isDone = false;
  staking.send("stake", amount, () => {
    isDone = true;
  });
  // The order's name is the command and, in capitals, the `rid`; the amount is sent as a number.
  expect(backend.takeSent()).toEqual([{ command: "stake", params: { amount: 100 }, rid: "STAKE" }]);
  backend.refuse("STAKE", "1", "Too little.");
  expect([isDone, alertQueue.alerts[0]?.subtitle]).toEqual([false, "Too little."]);
  staking.dispose();
});
