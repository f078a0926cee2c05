/*
 * Runs a real betslip with one card inside `OncePerFrame` and checks when changes reach the
 * screen. Changes go in through the card's stake or through prices pushed by the fake backend, and
 * frames pass when a test advances the timers. Each expected sum is stake times price, so the text
 * on screen tells which updates have been delivered.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { Profiler } from "react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { IncognitoController } from "@/page_frame/IncognitoController";
import { FakeBackend } from "~tests/FakeBackend";
import { openBetslip } from "~tests/openBetslip";
import { renderWith } from "~tests/renderWith";
import { selectionOf } from "~tests/selectionOf";
import { BetslipController } from "../../BetslipController";
import { CardParameters } from "./CardParameters";
import { OncePerFrame } from "./OncePerFrame";

let backend: FakeBackend;
let betslip: BetslipController;

beforeEach(() => {
  backend = new FakeBackend();
  betslip = openBetslip(backend);
  // The price of 2 is what turns the stake of 200 into 400.00 in the first test.
  betslip.picks.add(selectionOf(1, { price: 2 }));
});

afterEach(() => betslip.dispose());

/**
 * Reads the first card through the notifier, so that its updates pass the gate of the surrounding
 * `OncePerFrame`. It needs a selection in the slip, which `beforeEach` adds.
 */
function Card() {
  const { cards } = useController(BetslipController);
  return <CardParameters card={useNotifier(cards, ({ list }) => list[0]!)} />;
}

test("typed text appears at once, and the possible win with the next frame, whatever else changes", () => {
  const onRender = vi.fn();
  const view = renderWith(
    [betslip, new IncognitoController()],
    <OncePerFrame>
      <Profiler id="card" onRender={onRender}>
        <Card />
      </Profiler>
    </OncePerFrame>,
  );
  const field = screen.getByRole<HTMLInputElement>("textbox");
  fireEvent.change(field, { target: { value: "25" } });
  expect(field.value).toBe("25");
  // Forgets the renders from mounting and typing, so that the count at the end covers just the
  // three stakes below.
  onRender.mockClear();
  const { id } = betslip.cards.list[0]!;
  act(() => {
    for (const stake of ["2", "20", "200"]) betslip.cards.setCardStake(id, stake);
  });
  // No frame has passed yet, so the batch still holds the update back.
  expect(screen.queryByText(/^400\.00/)).toBeNull();
  act(() => vi.advanceTimersToNextFrame());
  screen.getByText(/^400\.00/);
  expect(field.value).toBe("200");
  expect(onRender).toHaveBeenCalledTimes(1);

  // Updates that were scheduled when the slip closed must be cancelled.
  act(() => betslip.cards.setCardStake(id, "1"));
  view.unmount();
});

test("prices render at most ten times a second; typing a stake renders them at once", () => {
  const { cards, picks } = betslip;
  const { id } = cards.list[0]!;
  cards.setCardStake(id, "10");
  const market = (price: number) => ({
    4: { id: 4, event: { 1: { id: 1, name: "Reds", price } } },
  });
  const tell = (price: number) => {
    const game = { 1: { id: 1, market: market(price) } };
    act(() => backend.push("s", { sport: { 1: { id: 1, competition: { 2: { id: 2, game } } } } }));
    // A frame passes after every price. A price that still isn't shown is therefore held back by
    // the pause of 100 ms, not by a missing frame.
    act(() => vi.advanceTimersToNextFrame());
  };
  backend.answer("1", { subid: "s", data: {} });
  const view = renderWith(
    [betslip, new IncognitoController()],
    <OncePerFrame canWait={() => picks.isFollowing}>
      <Card />
    </OncePerFrame>,
  );
  // Shown with the next frame, since the last delivery time starts at minus infinity and leaves
  // nothing to wait for: 10 × 3 = 30.00.
  tell(3);
  screen.getByText(/^30\.00/);
  // Both prices fall within the pause after the first delivery. Once it is over, the latest one
  // counts: 10 × 5 = 50.00, and 40.00 never appears.
  tell(4);
  tell(5);
  screen.getByText(/^30\.00/);
  act(() => vi.advanceTimersByTime(100));
  screen.getByText(/^50\.00/);
  // Alone, this price would wait as well. The new stake asks for a delivery without the pause, and
  // that frame brings both changes: 20 × 6 = 120.00.
  tell(6);
  act(() => cards.setCardStake(id, "20"));
  act(() => vi.advanceTimersToNextFrame());
  screen.getByText(/^120\.00/);
  view.unmount();
});
