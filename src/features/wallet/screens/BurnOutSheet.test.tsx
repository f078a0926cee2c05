/*
 * Checks that the sell-back sheet follows the investment that it was opened for. A real
 * InvestBookController runs on a fake backend and player, so changes reach the sheet through the
 * controller as in the app: a smaller balance updates it, and a logout closes it.
 */
import { act } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { setTexts } from "@/core/localization/translate";
import { PageFrameProvider } from "@/page_frame/PageFrame";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { InvestBookController } from "../invest/InvestBookController";
import { BurnOutSheet } from "./BurnOutSheet";

test("a sheet offers what is still held, and leaves with the account", () => {
  setTexts({ INVEST_BOOK: { BURN_OUT_BOTTOM_SHEET: { FEE_NOTE: "{fee}, {amount}" } } });
  const backend = new FakeBackend();
  const player = new FakePlayer();
  const investBook = new InvestBookController(backend, player);
  investBook.start();
  // Loads and answers in one step, inside `act` so that React has rendered the new balance before
  // the next check. The request must go out first, or there is nothing to answer.
  const hold = (balance: number) =>
    act(() => {
      investBook.activeInvestments.load();
      const Data = [
        { collectionId: 1, currency: "EUR", balance, collectionData: { serviceFee: 3 } },
      ];
      backend.answer("GET_MY_ACTIVE_INVESTMENTS", { HasError: false, Data });
    });
  hold(100);
  const close = vi.fn();
  // The key joins the collection's id and the currency of the answer above; another key would find
  // no investment.
  const sheet = { name: "BurnOutSheet", arguments: { investmentKey: "1 EUR" }, close } as const;
  const view = renderWith(
    [investBook],
    <PageFrameProvider value={{ kind: "sheet", close }}>
      <BurnOutSheet {...sheet} />
    </PageFrameProvider>,
  );
  // `getByText` throws without a match, so these lines are checks in themselves. Selling 100 at a
  // fee of 3% costs 3, which leaves 97.00.
  view.getByText(/100\.00/);
  // The player pays a fee, so they get less than they sell.
  view.getByText(/3\.0%.*97\.00/);

  // Sold on another phone, or by an order whose answer was lost.
  hold(60);
  // The total is part of the React key, so going from 100 to 60 mounts a fresh form. The
  // investment is still found, so the sheet must stay open.
  view.getByText(/60\.00/);
  expect(close).not.toHaveBeenCalled();
  // Forgetting the player empties the investments. The sheet then finds none for its key, and its
  // effect calls `close` a single time.
  act(() => player.forget());
  expect(close).toHaveBeenCalledOnce();
  investBook.dispose();
});
