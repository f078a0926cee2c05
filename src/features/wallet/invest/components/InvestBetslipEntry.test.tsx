/*
 * Renders a betslip entry with a fake backend and player, types an amount, and switches to an
 * account in another currency while the entry stays on screen.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { sessionOf } from "~tests/sessionOf";
import { InvestBookController } from "../InvestBookController";
import { parseInvestCollection } from "../InvestBookTab";
import { InvestBetslipEntry } from "./InvestBetslipEntry";

test("an amount isn't taken over into the next account's currency", () => {
  const player = new FakePlayer();
  const investBook = new InvestBookController(new FakeBackend(), player);
  const collection = parseInvestCollection({ id: 1, name: "Copper Lane" });
  // The currency is set first because the entry reads it in a selector on the session, so it
  // should be in place before the profile loads.
  const openAccount = (currency: string) => {
    setCurrentCurrency(currency);
    player.load({ currency, balance: 5000 });
  };
  openAccount("KZQ");
  renderWith([investBook, sessionOf(player)], <InvestBetslipEntry collection={collection} />);
  // Looked up afresh each time, since a new currency replaces the field with another element.
  const amount = () => screen.getByRole<HTMLInputElement>("textbox");
  fireEvent.change(amount(), { target: { value: "1000" } });
  expect(amount().value).toBe("1000");
  act(() => openAccount("EUR"));
  expect(amount().value).toBe("");
  investBook.dispose();
});
