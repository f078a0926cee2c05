/*
 * Tests investing, selling back, and the lists of offers and investments. Two tests run against
 * the sandbox world under faults and compare taps with the movements booked there. The others use
 * a fake backend and answer each request by hand, or give the sale a mock in place of the invest
 * book. The sale's controller works out the amount and passes it to `burnOut` of the invest book,
 * which sends the order.
 */
import { Decimal } from "decimal.js";
import { expect, test, vi } from "vitest";
import type { Backend } from "@/core/backend/Backend";
import type { JsonObject } from "@/core/backend/protocol";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { faultTest } from "~tests/faultTest";
import { takeErrors } from "~tests/reportedErrors";
import type { World } from "../../../../sandbox/World";
import { InvestBookController } from "./InvestBookController";
import { InvestmentBurnOutController } from "./InvestmentBurnOutController";
import type { InvestmentItem } from "./InvestmentItem";

/**
 * `start` follows the player. Without it, a logout would not clear the investments.
 */
function openInvestBook(backend: Backend, player = new FakePlayer()) {
  const investBook = new InvestBookController(backend, player);
  investBook.start();
  return investBook;
}

const hundred = new Decimal(100);

/**
 * Counts in the world's own records, so an order counts even if its answer got lost on the way.
 */
const countMovements = (world: World, what: string) =>
  world.players.get("demo")!.movements.filter((movement) => movement.what.startsWith(what)).length;

test("whatever goes wrong, one tap is one investment", () =>
  faultTest({
    command: "halvenor_get_invest_book_invest",
    start(backend) {
      setCurrentCurrency("EUR");
      const investBook = openInvestBook(backend);
      // Returned below through a function, because the flag changes after `start` has returned.
      let isToldDone = false;
      return {
        tap: () =>
          investBook.invest(1, hundred, () => {
            isToldDone = true;
          }),
        isToldDone: () => isToldDone,
        dispose: () => investBook.dispose(),
      };
    },
    countDone: (world) => countMovements(world, "investment"),
  }));

test("whatever goes wrong, an investment is sold back once", () =>
  faultTest({
    command: "halvenor_invest_book_take_invest",
    async start(backend) {
      setCurrentCurrency("EUR");
      const investBook = openInvestBook(backend);
      // There must be something to sell first. The short waits let the order and then the list be
      // answered, as the sale takes the first investment from that list.
      investBook.invest(1, new Decimal(250), () => {});
      await vi.advanceTimersByTimeAsync(10);
      investBook.activeInvestments.load();
      await vi.advanceTimersByTimeAsync(10);
      const sale = new InvestmentBurnOutController(
        investBook,
        investBook.activeInvestments.value[0]!,
      );
      sale.setMode("partialBurnOut");
      // Sells 100 of the 250, so a second sale would still be covered and would show up in the
      // count.
      sale.onAmountChanged("100");
      let isToldDone = false;
      return {
        tap: () =>
          sale.burnOut(() => {
            isToldDone = true;
          }),
        isToldDone: () => isToldDone,
        dispose: () => investBook.dispose(),
      };
    },
    countDone: (world) => countMovements(world, "burn out"),
  }));

test("what the player holds: one line for each offer and currency, to the cent", () => {
  const backend = new FakeBackend();
  const player = new FakePlayer();
  const investBook = openInvestBook(backend, player);
  const { activeInvestments } = investBook;
  // One share as the backend sends it. `more` can add fields or take the currency away.
  const hold = (collectionId: number, balance: number, more: JsonObject = {}) => ({
    collectionId,
    balance,
    currency: "EUR",
    ...more,
  });
  activeInvestments.load();
  backend.answer("GET_MY_ACTIVE_INVESTMENTS", {
    HasError: false,
    Data: [
      hold(1, 0),
      hold(2, 0.1, { collectionData: { name: "Quay", serviceFee: 5 } }),
      hold(3, -4),
      hold(2, 0.2),
      hold(2, 7, { currency: undefined }),
    ],
  });
  const list = () =>
    activeInvestments.value.map(({ collectionId, name, total, currency }) => [
      collectionId,
      name,
      `${total} ${currency}`,
    ]);
  // The two EUR shares of offer 2 add up to exactly 0.3, where plain numbers would give
  // 0.30000000000000004. The share without a currency reads as AMD and gets its own line. The
  // negative one is dropped, while the zero stays.
  const held = [
    [2, "Quay", "0.3 EUR"],
    [2, "", "7 AMD"],
    [1, "", "0 EUR"],
  ];
  expect(list()).toEqual(held);

  // A failed reload keeps the last known investments.
  activeInvestments.load();
  backend.answer("GET_MY_ACTIVE_INVESTMENTS", { HasError: true });
  expect([activeInvestments.status, list()]).toEqual(["error", held]);
  player.forget();
  // The logout clears the list, which the failed reload had kept.
  expect(list()).toEqual([]);
  investBook.dispose();
});

const offer = (id: number, more: JsonObject = {}) => ({ id, name: `offer ${id}`, ...more });

test("offers outlive an empty answer and a broken neighbour, and take their new figures", () => {
  const backend = new FakeBackend();
  const investBook = openInvestBook(backend);
  investBook.tabs.load();
  // The empty object is an offer that can't be read. It must not take its neighbour, offer 1, with
  // it.
  const brand = { 7: { id: 7, name: "Kites", collection: [offer(1, { percent: "12.5" }), {}] } };
  backend.answer("GET_BOOK_COLLECTIONS", {
    Data: { 1: { id: 1, name: "Greece", brand }, 2: { id: 2, name: "Georgia", brand } },
  });
  // The same brand stands in both countries, so its broken offer is reported twice.
  expect(takeErrors()).toHaveLength(2);
  investBook.tabs.load();
  backend.answer("GET_BOOK_COLLECTIONS", { Data: {} });
  const sizes = investBook.tabs.value.map(({ id, brands }) => [id, brands.length]);
  // The empty answer changed nothing. Tab 0 joins the brands of the countries without merging
  // them, so it has 2.
  expect(sizes).toEqual([
    [0, 2],
    [1, 1],
    [2, 1],
  ]);
  expect(investBook.findCollection(1)?.percent.toNumber()).toBe(12.5);

  investBook.loadCollection(1);
  // `true` isn't a readable percentage and becomes 0 instead of keeping the old 12.5. The new
  // volume is taken.
  backend.answer("UPDATE_COLLECTION", { Data: offer(1, { percent: true, available_volume: 40 }) });
  const { percent, availableVolume } = investBook.findCollection(1)!;
  expect([percent.toNumber(), availableVolume.toNumber()]).toEqual([0, 40]);
  investBook.dispose();
});

test("an order that the ecosystem refuses isn't told as done", () => {
  const backend = new FakeBackend();
  const investBook = openInvestBook(backend);
  const onDone = vi.fn();
  investBook.invest(1, hundred, onDone);
  // The backend accepts the order, and the refusal is inside the answer.
  backend.answer("GET_INVEST_BOOK_INVEST", { HasError: true });
  const investment = { key: "1", total: hundred } as InvestmentItem;
  investBook.burnOut(investment, hundred, onDone);
  // Here `HasError` is missing. A sale counts as done only if it is explicitly false, so this is a
  // refusal too.
  backend.answer("BURN_OUT_INVESTMENT", {});
  expect([onDone.mock.calls.length, alertQueue.alerts.map(({ title }) => title)]).toEqual([
    0,
    ["INVEST_BOOK.DIALOG.TITLE", "INVEST_BOOK.DIALOG.TITLE"],
  ]);
  investBook.dispose();
});

// Typing more than is held is cut to the total: 150 becomes 120.50, and less 5 % that pays out
// 114.475. For 40 the payout is 38.
test.each([
  ["40", "40", 40, 38],
  ["150", "120.50", 120.5, 114.475],
  ["", "", 0, 0],
])("of 120.50 with a fee of 5 %%, typing %j leaves %j in the field", (typed, ...expected) => {
  const investment = { total: new Decimal(120.5), serviceFee: new Decimal(5) } as InvestmentItem;
  // The sale needs just this one method of the invest book, so a mock is enough.
  const burnOut = vi.fn();
  const sale = new InvestmentBurnOutController({ burnOut }, investment);
  sale.setMode("partialBurnOut");
  sale.onAmountChanged(typed);
  expect([sale.text, sale.amount.toNumber(), sale.netPayout.toNumber()]).toEqual(expected);
  sale.burnOut(() => {});
  // An empty field means an amount of 0, and no order is sent for it.
  expect(burnOut).toHaveBeenCalledTimes(typed === "" ? 0 : 1);
  sale.setMode("fullBurnOut");
  // A full sale ignores what was typed: the field is emptied and the amount is the whole 120.5.
  expect([sale.text, sale.amount.toNumber()]).toEqual(["", 120.5]);
});
