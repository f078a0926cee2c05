/*
 * Checks the stake field against a real slip controller on top of a fake backend, mostly through
 * what the player sees: the text in the field, the messages and the buttons. Each test starts with
 * `showField`, which fills the variables shared below, and then acts as the player or as a login
 * that brings other balances. The expected sums rest on a balance of 100, a minimum of 5 and three
 * bets per stake.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { Decimal } from "decimal.js";
import { afterEach, expect, test, vi } from "vitest";
import { partnerConfig, setPartnerConfig } from "@/core/backend/PartnerConfig";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { useNotifier } from "@/core/state/useNotifier";
import { PredefinedStakesController } from "@/features/settings/stakes/PredefinedStakesController";
import { IncognitoController } from "@/page_frame/IncognitoController";
import { KeyboardDockFrame } from "@/ui_kit/frames/KeyboardDock";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { enterBetslip, openBetslip } from "~tests/openBetslip";
import { renderWith } from "~tests/renderWith";
import { takeErrors } from "~tests/reportedErrors";
import { selectionOf } from "~tests/selectionOf";
import type { BetslipController } from "../../BetslipController";
import { CardStakeField } from "./CardStakeField";

const min = new Decimal(5);
let betslip: BetslipController;
let incognito: IncognitoController;
let stakes: PredefinedStakesController;

// Relies on `showField` having set `betslip` in the test. Runs inside `act`, since disposing may
// still update mounted components.
afterEach(() => act(() => betslip.dispose()));

/** Shows the stake field of a system with three combinations. */
function showField() {
  setCurrentCurrency("EUR");
  // Both currencies need a minimum, because the last test changes from EUR to USD.
  setPartnerConfig({ ...partnerConfig(), minDudStakes: { EUR: min, USD: min } });
  setSiteConfigJson({ betting_options: { coupon_tabs: { system_tab: { enabled: true } } } });
  betslip = openBetslip(new FakeBackend(), { balance: 100 });
  // The outcomes are added before the first render, since `Field` reads `list[0]` without checking
  // that there is a card.
  for (const id of [1, 2, 3]) betslip.picks.add(selectionOf(id));
  incognito = new IncognitoController();
  stakes = new PredefinedStakesController(new FakePhone().preferences);
  stakes.followCurrency();
  // Subscribes to the cards as a page would, so that the field gets the new card after each change
  // of its stake.
  const Field = () => <CardStakeField card={useNotifier(betslip.cards, ({ list }) => list[0]!)} />;
  renderWith(
    [betslip, stakes, incognito],
    <KeyboardDockFrame>
      <Field />
    </KeyboardDockFrame>,
  );
  return screen.getByRole<HTMLInputElement>("textbox");
}

test("a system's stake: too low is no error until the player stops there; all in pays for all its bets", () => {
  const field = showField();
  const tooLow = () => screen.queryByText("COUPON.VALIDATION.MIN_SUB_DUD_ERROR") !== null;
  fireEvent.focus(field);
  fireEvent.change(field, { target: { value: "1" } });
  // 1 is below the minimum of 5, but the message has to wait while the player may still be typing,
  // for instance on the way to 10.
  expect(tooLow()).toBe(false);
  fireEvent.click(screen.getByText("20"));
  expect(field.value).toBe("20");
  fireEvent.click(screen.getByText("PREDEFINED.BUTTONS.ALL_IN"));
  // The balance of 100 is split over three bets and rounded down: 3 × 33.33 = 99.99 can be paid,
  // while 3 × 33.34 = 100.02 could not.
  expect([field.value, betslip.cards.problem]).toEqual(["33.33", undefined]);
  fireEvent.change(field, { target: { value: "1" } });
  // Stands for the player's pause, after which the same stake of 1 does count as an error.
  act(() => void vi.advanceTimersByTime(1000));
  expect(tooLow()).toBe(true);
});

test("all in is all of the bonus money; too much of it says how much there is, unless money is hidden", () => {
  const field = showField();
  act(() => {
    enterBetslip(betslip, { is_bonus_allowed: true, bonus_money: 30 });
    betslip.cards.setSwitcher(betslip.cards.list[0]!.id, "bonusMoneySwitcher", true);
  });
  fireEvent.focus(field);
  fireEvent.click(screen.getByText("PREDEFINED.BUTTONS.ALL_IN"));
  // The bonus money of 30 is what counts here, not the balance: 30 / 3 = 10.00 for each bet.
  expect([field.value, betslip.cards.problem]).toEqual(["10.00", undefined]);
  // 20 on each of three bets costs 60, twice the bonus money.
  fireEvent.change(field, { target: { value: "20" } });
  expect(screen.queryByText("COUPON.NOT_ENOUGH_BONUS_MONEY_ERROR")).not.toBeNull();
  // The message that tells the sum would give away the hidden balance, so another one without it
  // has to take its place.
  act(() => incognito.setIncognito(true));
  expect(screen.queryByText("COUPON.NOT_ENOUGH_BONUS_MONEY_ERROR")).toBeNull();
  expect(screen.queryByText("COUPON.NOT_ENOUGH_BONUS_MONEY")).not.toBeNull();
});

test("whoever has a balance that can't be read still stakes, though not all of it", () => {
  const field = showField();
  act(() => enterBetslip(betslip, { balance: "n/a" }));
  fireEvent.focus(field);
  fireEvent.click(screen.getByText("20"));
  expect([field.value, betslip.cards.problem]).toEqual(["20", undefined]);
  // Without a readable balance there is nothing to compute the whole of it from, so that button is
  // missing while the usual stakes remain.
  expect(screen.queryByText("PREDEFINED.BUTTONS.ALL_IN")).toBeNull();
  // The unreadable balance is reported exactly once, not again on each render or tap.
  expect(takeErrors()).toHaveLength(1);
});

test("a usual stake from an account with smaller coins is what its button says", () => {
  const field = showField();
  // The third decimal is cut off, not rounded up, and the button's text must match what a tap
  // enters.
  act(() => stakes.setPredefinedStake("firstValue", "12.345"));
  fireEvent.focus(field);
  fireEvent.click(screen.getByText("12.34"));
  expect(field.value).toBe("12.34");
});

test("the stake is in the currency of the player who logs in", () => {
  showField();
  act(() => enterBetslip(betslip));
  expect(screen.queryByText("€")).not.toBeNull();
  // The currency changes before the login is announced, so that the render caused by the login
  // already reads the new one.
  setCurrentCurrency("USD");
  act(() => enterBetslip(betslip, { balance: 100 }));
  expect([screen.queryByText("€"), screen.queryByText("$")]).toEqual([null, expect.anything()]);
});
