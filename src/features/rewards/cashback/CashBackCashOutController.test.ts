/*
 * Drives the cashback controller against a fake backend and a fake player, and checks the pair of
 * step and amount after each answer. The answers are given by hand, so a test decides what arrives
 * before or after a tap. The first test differs: it hands the payment to `faultTest`, with ways to
 * tap and to count the payments.
 */
import { expect, test, vi } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { faultTest } from "~tests/faultTest";
import { CashBackCashOutController } from "./CashBackCashOutController";

/**
 * Starts the controller and opens it as the page would. `look` turns the amount into a plain
 * number, so that tests can compare it with literals.
 */
function openCashback() {
  const backend = new FakeBackend();
  const player = new FakePlayer();
  const cashback = new CashBackCashOutController(backend, player);
  cashback.start();
  cashback.open();
  const look = () => [cashback.step, cashback.amount?.toNumber()];
  const tellBonus = (...details: { BonusDefinitionId?: number }[]) =>
    backend.answer("GET_CASHOUT_BONUS", { details });
  const tellAmount = (Amount: number) =>
    backend.answer("CALCULATE_CASHOUT_BONUS", { details: { Amount } });
  return { backend, player, cashback, look, tellBonus, tellAmount };
}

test("whatever goes wrong, one tap pays cashback out once", () =>
  faultTest({
    command: "process_cash_back_cash_out",
    async start(backend) {
      const cashback = new CashBackCashOutController(backend, new FakePlayer());
      cashback.start();
      cashback.open();
      cashback.calculate("menu");
      // Gives the answers for the bonus and the amount time to arrive: `payOut` does nothing
      // before the step is "ready".
      await vi.advanceTimersByTimeAsync(100);
      return {
        tap: () => cashback.payOut("menu"),
        isToldDone: () =>
          alertQueue.alerts.some(({ title }) => title === "CASINO_CASHBACK.ALERT.SUCCESS_TITLE"),
        dispose: () => cashback.dispose(),
      };
    },
    // Counts payments in the backend's records rather than alerts, so a second payment would show
    // even if the player was told of one.
    countDone: ({ players }) =>
      players.get("demo")!.movements.filter(({ what }) => what === "cashback").length,
  }));

test("the amount is asked for with the first tap, paid with the second, and seen until it's read of", () => {
  const { backend, cashback, look, tellBonus, tellAmount } = openCashback();
  expect(look()).toEqual(["unknown", undefined]);
  // The player taps before the bonus' id has loaded.
  cashback.calculate("menu");
  // No calculation has been sent yet; `isAwaited` alone makes this step. The id 61 then starts the
  // calculation.
  expect(look()).toEqual(["calculating", undefined]);
  tellBonus({ BonusDefinitionId: 61 });
  tellAmount(25);
  expect(look()).toEqual(["ready", 25]);
  cashback.payOut("menu");
  expect(look()).toEqual(["paying", 25]);
  // Empties the list of sent commands, so that the check below sees just what the second tap
  // sends.
  backend.takeSent();
  backend.answer("PROCESS_CASHOUT_BONUS");
  cashback.payOut("menu");
  expect([look(), backend.takeSent()]).toEqual([["paid", 25], []]);
  alertQueue.alerts[0]?.actions[0]?.onPressed?.();
  expect(look()).toEqual(["nothing", 0]);
  cashback.dispose();
});

test("after a reconnect, the amount is loaded again: the one that is paid is the one that was seen", () => {
  const { backend, player, cashback, look, tellBonus, tellAmount } = openCashback();
  tellBonus({ BonusDefinitionId: 61 });
  cashback.calculate("menu");
  tellAmount(25);
  // Without `forget` before it, the old 25 is kept, and that is what makes `onBonus` calculate
  // again.
  player.load();
  backend.takeSent();
  tellBonus({ BonusDefinitionId: 61 });
  expect(backend.takeSent().map(({ rid }) => rid)).toEqual(["CALCULATE_CASHOUT_BONUS"]);
  tellAmount(40);
  expect(look()).toEqual(["ready", 40]);
  cashback.dispose();
});

test("an amount calculated before the payment doesn't come back after it", () => {
  const { backend, cashback, look, tellBonus, tellAmount } = openCashback();
  tellBonus({ BonusDefinitionId: 61 });
  cashback.calculate("menu");
  tellAmount(25);
  cashback.payOut("menu");
  // The amount is being calculated again, and the player taps before it's there.
  backend.refuse("PROCESS_CASHOUT_BONUS");
  // Removes the refusal's alert, so that the first alert below is the one about success, whose
  // button runs `finish`.
  alertQueue.reset();
  cashback.payOut("menu");
  backend.answer("PROCESS_CASHOUT_BONUS");
  alertQueue.alerts[0]?.actions[0]?.onPressed?.();
  // Answers the calculation that the refusal had started. `finish` has cancelled it, so 25 doesn't
  // replace the 0.
  tellAmount(25);
  expect(look()).toEqual(["nothing", 0]);
  cashback.dispose();
});

test("a player without such a bonus, or with nothing in it, reads so; a failure can be tried again", () => {
  const { backend, player, cashback, look, tellBonus, tellAmount } = openCashback();
  // A bonus without an id reads as 0, which gives the amount 0 with no calculation.
  tellBonus({});
  expect(look()).toEqual(["nothing", 0]);
  player.forget();
  player.load();
  tellBonus({ BonusDefinitionId: 61 });
  cashback.calculate("menu");
  backend.refuse("CALCULATE_CASHOUT_BONUS");
  expect(look()).toEqual(["failed", undefined]);
  cashback.calculate("menu");
  tellAmount(0);
  expect(look()).toEqual(["nothing", 0]);
  cashback.dispose();
});
