/*
 * Covers two promises of the racing rows: the two prices of a runner exclude each other in the
 * betslip, and the list order survives updates. The first test clicks real buttons against a
 * betslip with a fake backend; the second drives `useStableOrder` through a tiny component.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { type EventModel, emptyEvent } from "@/core/sport/EventModel";
import { BetslipController } from "@/features/betslip/BetslipController";
import { BoostedSelectionsController } from "@/features/sport/featured/BoostedSelectionsController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { RunnerPrices } from "./RunnerPrices";
import { useStableOrder } from "./useStableOrder";

/**
 * Both buttons need a positive price and an enabled starting price; without either, the first test
 * would find one button.
 */
const runner: EventModel = {
  ...emptyEvent,
  ...{ id: 5, name: "Sea Breeze", price: 4, isStartingPriceEnabled: true },
};

test("a runner has two prices, of which the player takes one", () => {
  const betslip = new BetslipController(new FakeBackend(), new FakePlayer());
  betslip.start();
  const boosts = new BoostedSelectionsController(new FakeBackend());
  renderWith([betslip, boosts], <RunnerPrices runner={runner} isLocked={false} />);
  // A function, because the pressed buttons have to be queried again after each click.
  const picked = () =>
    screen
      .queryAllByRole("button", { pressed: true })
      .map((button) => button.getAttribute("aria-label"));
  const [odds, start] = screen.getAllByRole("button") as [HTMLElement, HTMLElement];
  fireEvent.click(odds);
  expect(picked()).toEqual(["Sea Breeze SPORT.DUD_TYPE.ODDS.TITLE 4.00"]);
  fireEvent.click(start);
  // Both buttons carry event id 5, and the second pick replaces the first. Its label has no
  // number, since the starting price is passed on as -1.
  expect(picked()).toEqual(["Sea Breeze SPORT.DUD_TYPE.SP.TITLE"]);
  expect(betslip.selections).toMatchObject([{ eventId: 5, eventType: "startingPrice" }]);
  fireEvent.click(start);
  expect(betslip.selections).toEqual([]);
  betslip.dispose();
});

test("whoever is listed stays in place, whatever prices do; who comes later comes last", () => {
  const List = ({ ids }: { readonly ids: readonly number[] }) =>
    useStableOrder()(ids.map((id) => ({ ...runner, id })))
      .map(({ id }) => id)
      .join(" ");
  const view = render(<List ids={[1, 2, 3]} />);
  // The first render gave ids 1, 2 and 3 the places 0, 1 and 2. Now 4 gets place 3, so 4, 3, 1
  // sorts to 1, 3, 4.
  view.rerender(<List ids={[4, 3, 1]} />);
  expect(view.container.textContent).toBe("1 3 4");
});
