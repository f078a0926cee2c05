/*
 * Runs the three money actions on a bet, selling it, setting a rule and cancelling a rule, through
 * the shared fault test against a simulated backend. Each action is wrapped as a button that can
 * be tapped, asked whether it reported success, and disposed of. The command under test is wrapped
 * in a counter, so that a repeated request shows up even if it changes nothing.
 */
import { Decimal } from "decimal.js";
import { test, vi } from "vitest";
import type { Backend } from "@/core/backend/Backend";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { changeModes } from "@/features/settings/UserSettingsController";
import { faultTest, type MoneyButton } from "~tests/faultTest";
import { openMyBets } from "~tests/openMyBets";
import type { World } from "../../../../sandbox/World";
import { AutoCashOutController } from "./AutoCashOutController";

const id = 7;
const amount = (value: number) => new Decimal(value);
/**
 * Titles are compared with translation keys, so this relies on the alerts carrying the key itself
 * as their title.
 */
const isTold = (title: string) => alertQueue.alerts.some((alert) => alert.title === title);

/** Places a bet of 10 at 2.00, for which the bookmaker offers 9.50. */
function placeBet(world: World) {
  const game = world.sport.find(1, "coming");
  game.setPrices("P1XP2", 2, 3, 4);
  const { item, events } = game.market("P1XP2");
  const event = { selection_id: events[0]!.id, MarketId: item.id, game_id: game.item.id };
  const bet = { id, type: 1, outcome: 0, amount: 10, k: 2, possible_win: 20 };
  world.players.get("demo")!.bets.set(id, { ...bet, events: [{ ...event, outcome: 0 }] });
}

/**
 * Without a part the whole offer of 9.50 is sold; with a part of 4, the partial title is expected,
 * because 4 is below 9.50.
 */
const sell =
  (partialPrice?: Decimal) =>
  (backend: Backend): MoneyButton => {
    const myBets = openMyBets(backend);
    const order = { dudId: id, price: amount(9.5), partialPrice };
    const done = partialPrice ? "PARTIAL_CASH_OUT_COMPLETED" : "CASH_OUT_COMPLETED";
    return {
      tap: () => myBets.cashOut.sendCashOut(order, changeModes.acceptAny, () => {}),
      isToldDone: () => isTold(`COUPON.CASH_OUT.${done}`),
      dispose: () => myBets.dispose(),
    };
  };

function setRule(backend: Backend): MoneyButton {
  const rules = new AutoCashOutController(backend, { reload() {} });
  return {
    // The minimum of 12 lies between the offer of 9.50 and the possible win of 20.
    tap: () => rules.setAutoCashOut(id, { minAmount: amount(12), partialAmount: amount(5) }),
    isToldDone: () => isTold("AUTO_CASHOUT.SUCCESS"),
    dispose: () => rules.dispose(),
  };
}

async function cancelRule(backend: Backend): Promise<MoneyButton> {
  // There must be a rule to cancel. This request isn't counted, as the counter wraps the cancel
  // command.
  backend.send({ command: "set_dud_auto_cashout", params: { dud_id: id, min_amount: 12 } });
  await vi.advanceTimersByTimeAsync(10);
  const rules = new AutoCashOutController(backend, { reload() {} });
  // A successful cancellation shows no alert, so the callback is what tells that it is done.
  let isDone = false;
  const tap = () =>
    rules.cancelAutoCashOut(id, () => {
      isDone = true;
    });
  return { tap, isToldDone: () => isDone, dispose: () => rules.dispose() };
}

test.each([
  ["a bet is sold", "cashout", sell()],
  ["a part of a bet is sold", "cashout", sell(amount(4))],
  ["a rule is set", "set_dud_auto_cashout", setRule],
  ["a rule is taken back", "cancel_dud_auto_cashout", cancelRule],
])("whatever goes wrong, %s once", async (_what, command, start) => {
  // Counts requests: there must be only one, even though the backend would refuse a second.
  let timesAsked = 0;
  await faultTest({
    command,
    start(backend, world) {
      placeBet(world);
      timesAsked = 0;
      // Fetch the handler before replacing it: looked up inside the new one, it would call itself
      // forever.
      const carryOut = world.commands.get(command)!;
      world.command(command, (...call) => {
        timesAsked += 1;
        return carryOut(...call);
      });
      return start(backend);
    },
    countDone: () => timesAsked,
  });
});
