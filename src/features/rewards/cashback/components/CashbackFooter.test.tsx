/*
 * Checks that the footer formats the amount anew when the account's currency changes. The amount
 * is 0 for both accounts, so the currency sign is what tells the two texts apart.
 */
import { act, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { CashBackCashOutController } from "../CashBackCashOutController";
import { CashbackFooter } from "./CashbackFooter";

test("the amount is in the currency of the account that the player has changed to", () => {
  const [backend, player] = [new FakeBackend(), new FakePlayer()];
  const cashback = new CashBackCashOutController(backend, player);
  cashback.start();
  // Sets the currency between logout and login, then answers the latest request with an empty
  // list: no bonus, so the amount is 0 without a calculation.
  const enter = (currency: string) =>
    act(() => {
      player.forget();
      setCurrentCurrency(currency);
      player.load();
      backend.answer(backend.sent.at(-1)?.rid ?? "", { details: [] });
    });
  const dispose = cashback.open();
  renderWith([cashback], <CashbackFooter place="bonuses" />);
  enter("EUR");
  expect(screen.queryByText(/0.00.€/)).toBeTruthy();
  enter("USD");
  expect(screen.queryByText(/0.00.\$/)).toBeTruthy();
  dispose();
  act(() => cashback.dispose());
});
