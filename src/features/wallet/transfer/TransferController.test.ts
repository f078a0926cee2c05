/*
 * Tests transfers from the typed text to the alert, with a fake player and either a fake backend
 * or the sandbox's world. openTransfer gives the tests a started controller over the given
 * balances. They then type, swap and send, answer under the name "TRANSFER", and compare texts,
 * flags, commands and alerts.
 */
import { Decimal } from "decimal.js";
import { expect, test, vi } from "vitest";
import type { Backend } from "@/core/backend/Backend";
import type { JsonObject } from "@/core/backend/protocol";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { formatAmount } from "@/core/formats/formatAmount";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { orderedPayments } from "@/core/session/orderedPayments";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { faultTest } from "~tests/faultTest";
import { holdBitcoin } from "~tests/holdBitcoin";
import { World } from "../../../../sandbox/World";
import { TransferController } from "./TransferController";

/**
 * The balances must be loaded before an amount is judged, as the controller reads them from the
 * player's profile. The caller has to dispose of the result.
 */
function openTransfer(backend: Backend, money: JsonObject) {
  const player = new FakePlayer();
  player.load(money);
  const transfer = new TransferController(backend, player);
  transfer.start();
  return transfer;
}

const doneTitle = "WALLET.TRANSFER.SUCCESS_ALERT.TITLE";

test("money is transferred once, whatever goes wrong", async () => {
  await faultTest({
    command: "transfer",
    start(backend) {
      const transfer = openTransfer(backend, { balance: 250 });
      // Remembers the success alert once it has been seen, so the answer stays true after the
      // alert has left the queue.
      let isToldDone = false;
      return {
        tap() {
          // Confirms every question, and types the amount again if it was cleared.
          transfer.setAmount("10.50");
          transfer.transfer();
        },
        isToldDone() {
          isToldDone ||= alertQueue.alerts.some(({ title }) => title === doneTitle);
          return isToldDone;
        },
        dispose: () => transfer.dispose(),
      };
    },
    // Counts what the sandbox has booked, not what the app reports, so a transfer that was carried
    // out twice shows up as 2.
    countDone: (world) =>
      world.players
        .get("demo")!
        .movements.filter(({ what }) => what === "transfer to casino_balance").length,
  });
});

test("not a cent is lost between what is typed, sent, booked and shown", () => {
  const world = new World();
  const player = world.players.get("demo")!;
  const connection = Object.assign(world.connect(), { player });
  const backend = new FakeBackend();
  setCurrentUserId("1001");
  // Enough for all rounds: 300 transfers of less than about 901 each come to some 270,300 at most.
  player.book(1_000_000, "gift");
  const draw = world.random("amounts");
  for (let round = 0; round < 300; round += 1) {
    // The cents start at 1, so the amount is never zero, which the controller would refuse to
    // send. 7 and 5 give "7.05".
    const typed = `${Math.floor(draw.between(0, 900))}.${String(Math.floor(draw.between(1, 100))).padStart(2, "0")}`;
    const before = new Decimal(player.balanceOf("casino_balance"));
    const transfer = openTransfer(backend, { balance: player.balanceOf() });
    transfer.setAmount(typed);
    transfer.transfer();
    // The command that the controller has sent is carried out by the sandbox, and only then does
    // the fake backend answer. This way the booked amount comes from the real parameters.
    const [{ params = {} } = {}] = backend.takeSent();
    world.commands.get("transfer")!(params as JsonObject, connection);
    backend.answer("TRANSFER");
    expect(formatAmount(new Decimal(player.balanceOf("casino_balance")).minus(before))).toBe(typed);
    expect(alertQueue.alerts.at(-1)?.result?.amount?.text?.trim()).toBe(typed);
    transfer.dispose();
  }
});

test("a slow transfer leaves the player what they have typed meanwhile, and counts as a payment", () => {
  const backend = new FakeBackend();
  const payments = orderedPayments();
  const transfer = openTransfer(backend, { balance: 250 });
  // `next` is both what is typed before the answer and what has to be left after it: "20" stays,
  // while an untouched "10" is cleared to "".
  for (const next of ["20", ""]) {
    transfer.setAmount("10");
    transfer.transfer();
    if (next) transfer.setAmount(next);
    backend.answer("TRANSFER");
    expect(transfer.amountText).toBe(next);
  }
  // The count is shared beyond this controller, so it's compared with its value at the start.
  expect(orderedPayments()).toBe(payments + 2);
  transfer.dispose();
});

// All eight decimals of 0.00512345 have to survive, where a currency with two would leave nothing
// to move.
test("all of a coin can be moved, however small it is", () => {
  holdBitcoin();
  const transfer = openTransfer(new FakeBackend(), { balance: 0.00512345 });
  transfer.setMaximum();
  expect([transfer.amountText, transfer.canTransfer]).toEqual(["0.00512345", true]);
  transfer.dispose();
});

test("the player moves what is there, and no more", () => {
  const backend = new FakeBackend();
  const transfer = openTransfer(backend, { balance: 12.509, casino_balance: 3 });
  const look = () => [transfer.amountText, transfer.canTransfer, transfer.isTooMuch];
  // 12.509 is cut to "12.50". Rounded up to 12.51, it would exceed the balance.
  transfer.setMaximum();
  expect(look()).toEqual(["12.50", true, false]);
  // The amount stays, but the source is now the casino balance of 3, so 12.50 is too much and the
  // transfer below sends nothing.
  transfer.swap();
  expect(look()).toEqual(["12.50", false, true]);
  transfer.transfer();
  expect(backend.takeSent()).toEqual([]);
  // Typing 0.50 begins with 0.
  transfer.setAmount("0");
  expect(look()).toEqual(["0", false, false]);
  transfer.setAmount("0.5");
  transfer.transfer();
  expect(backend.takeSent()).toMatchObject([
    { command: "transfer", params: { amount: 0.5, from_product: "Casino", to_product: "Sport" } },
  ]);
  // After a refusal the amount has to stay, so that the player can try again without typing it.
  backend.refuse("TRANSFER", "1", "No transfers today");
  expect([alertQueue.alerts[0]?.subtitle, ...look()]).toEqual([
    "No transfers today",
    "0.5",
    true,
    false,
  ]);
  transfer.dispose();
  vi.runOnlyPendingTimers();
});
