/*
 * Checks what the place button says, when it can be tapped and which price a tap sends. The tests
 * change the slip through its own controllers and read the result from the rendered button or from
 * the requests that the fake backend has collected. Bets loaded for editing are covered too: there
 * the button stays disabled until something differs from the placed bet.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { Decimal } from "decimal.js";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { changeModes } from "@/features/settings/UserSettingsController";
import { FakeBackend } from "~tests/FakeBackend";
import { enterBetslip, openBetslip } from "~tests/openBetslip";
import { renderWith } from "~tests/renderWith";
import { selectionOf } from "~tests/selectionOf";
import type { BetslipController } from "../../BetslipController";
import { PlaceDudButtonWidget } from "./PlaceDudButtonWidget";

let backend: FakeBackend;
let betslip: BetslipController;

beforeEach(() => {
  backend = new FakeBackend();
  betslip = openBetslip(backend);
});

afterEach(() => betslip.dispose());

const stake = (text: string) => betslip.cards.setCardStake(betslip.cards.list[0]!.id, text);
/**
 * Puts the outcome into the slip with 2 as the agreed price and `price` as the current one, the
 * pair that `needsConsent` compares. The outcome is taken out first, and the tests enter the stake
 * afterwards.
 */
const movePrice = (eventId: number, price: number) => {
  const { price: _, ...selection } = selectionOf(eventId);
  betslip.picks.remove([eventId]);
  betslip.picks.add({ ...selection, price: new Decimal(2), newPrice: new Decimal(price) });
};
/**
 * Returns the label and whether the button is enabled. The aria-label goes first, with the visible
 * text as the fallback.
 */
const read = () => {
  const button = screen.getByRole<HTMLButtonElement>("button");
  return [button.getAttribute("aria-label") ?? button.textContent, !button.disabled];
};

const { askAlways, acceptHigher, acceptAny } = changeModes;
const [place, accept] = ["COUPON.COUPON_CARD.PLACE_A_DUD", "COUPON.COUPON_CARD.ACCEPT_CHANGES"];

// With `acceptHigher`, 2.1 is not below 2 and needs no consent, while 1.9 does. `askAlways` asks
// about any difference, `acceptAny` about none.
test.each([
  [askAlways, 2, place],
  [askAlways, 2.1, accept],
  [acceptHigher, 2.1, place],
  [acceptHigher, 1.9, accept],
  [acceptAny, 1.9, place],
])("in mode %i, at 2.00 that is %d by now, the button says %s", (oddsMode, price, text) => {
  enterBetslip(betslip, { balance: 250.5 }, { oddsMode });
  movePrice(1, price);
  stake("10");
  renderWith([betslip], <PlaceDudButtonWidget />);
  expect(read()).toEqual([expect.stringMatching(`^${text} 10\\.00`), true]);
});

test("a placed bet is changed by other outcomes or by more money", () => {
  betslip.picks.add(selectionOf(1));
  const cashOutAmount = new Decimal(8);
  // The loaded bet has the same single event as the slip, and no stake has been typed, so nothing
  // counts as changed at first.
  betslip.edited.begin({ dudId: 7, cashOutAmount, eventIds: [1] });
  renderWith([betslip], <PlaceDudButtonWidget />);
  const save = () =>
    screen.getByTestId<HTMLElement>(/SAVE_A_DUD/).closest("button")?.disabled === false;
  expect(save()).toBe(false);
  act(() => stake("5"));
  expect(save()).toBe(true);
  // Clears the stake again, so that the second event is the only difference: two events are
  // picked, but the placed bet has one.
  act(() => {
    stake("");
    betslip.picks.add(selectionOf(2));
  });
  expect(save()).toBe(true);
});

test("a placed system is changed by another size alone", () => {
  for (const eventId of [1, 2, 3, 4]) betslip.picks.add(selectionOf(eventId));
  const state = { dudId: 7, cashOutAmount: new Decimal(8), eventIds: [1, 2, 3, 4], systemSize: 3 };
  betslip.edited.begin(state, 3);
  renderWith([betslip], <PlaceDudButtonWidget />);
  const isEnabled = (size: number) => {
    act(() => betslip.cards.setSystemSize(betslip.cards.list[0]!.id, size));
    return screen.getByTestId<HTMLElement>(/SAVE_A_DUD/).closest("button")?.disabled === false;
  };
  // Size 3 equals the placed `systemSize`, so the button stays disabled. Size 2 differs and
  // enables it, though the events are the same and no stake is typed.
  expect([3, 2].map(isEnabled)).toEqual([false, true]);
});

test("a tap is for the price that the finger came down on, and two quick ones are one", () => {
  movePrice(1, 2);
  stake("10");
  renderWith([betslip], <PlaceDudButtonWidget />);
  const button = screen.getByRole("button");
  // Pressing down takes the cards as rendered, with the price of 2. The change to 1.5 comes before
  // the release, yet the bet is sent with 2.
  fireEvent.mouseDown(button);
  act(() => vi.advanceTimersByTime(60));
  act(() => {
    movePrice(1, 1.5);
    stake("10");
  });
  fireEvent.mouseUp(button);
  fireEvent.click(button);
  const bets = () => backend.takeSent().flatMap(({ params }) => params?.bets ?? []);
  expect(bets()).toMatchObject([{ Events: [{ SelectionId: 1, Coeficient: 2 }] }]);
  act(() => backend.refuse("CREATE_BETS", "PriceWasChanged"));
  // Follows the first tap without a pause, so it counts as the second of two quick ones and sends
  // nothing, although the refusal has already arrived.
  fireEvent.click(screen.getByRole("button"));
  expect(bets()).toEqual([]);
  // With a second in between, the next tap is a new decision and is sent with the current price of
  // 1.5.
  act(() => vi.advanceTimersByTime(1000));
  fireEvent.click(screen.getByRole("button"));
  expect(bets()).toMatchObject([{ Events: [{ SelectionId: 1, Coeficient: 1.5 }] }]);
});
