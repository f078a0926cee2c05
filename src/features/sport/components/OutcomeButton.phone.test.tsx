/*
 * Checks how an outcome button guards a screen reader user when one tap is enough to bet. The
 * screen reader is mocked as on, the clock is set by hand, and a single fake object plays every
 * controller. Each step changes the price, the outcome or the time, taps, and compares the
 * announcements and bets that follow.
 */
import { afterEach, expect, jest, test } from "@jest/globals";
import { cleanup, fireEvent, render, screen } from "@testing-library/react-native/pure";
import { announce } from "@/core/platform/announce";
import { readEventModel } from "@/core/sport/EventModel";
import { ControllerSourceProvider } from "@/core/state/ControllerSource";
import { OutcomeButton } from "./OutcomeButton";

jest.mock("@/core/platform/announce", () => ({ announce: jest.fn() }));
jest.mock("@/core/platform/useScreenReader", () => ({ isScreenReaderOn: () => true }));

// The "pure" entry of the testing library doesn't clean up by itself.
afterEach(cleanup);

const toggleSelection = jest.fn();
const controllers = {
  lookOf: () => "unselected",
  quick: { isOn: true },
  toggleSelection,
  boostedByGame: new Map(),
  addListener: () => () => undefined,
};
/**
 * Returns the same object whichever controller is asked for, so its fields have to cover all that
 * the button reads.
 */
const find = () => controllers as never;

const place = { gameId: 3, marketId: 4, marketOrder: 0 };

const Button = ({ price, id = 5 }: { readonly price: number; readonly id?: number }) => (
  <ControllerSourceProvider value={{ find, create: find }}>
    <OutcomeButton
      event={readEventModel({ price }, id, place)}
      name="Draw"
      isLocked={false}
      source="favorite"
    />
  </ControllerSourceProvider>
);

test("with quick bet on, nobody bets at less than they heard, or on something else", async () => {
  const clock = jest.spyOn(performance, "now").mockReturnValue(0);
  /** Returns what the screen reader announced, and what was bet on. */
  const tap = async () => {
    await fireEvent(screen.getByRole("button"), "accessibilityTap");
    // Emptying the recorded calls makes each tap report only its own bets and announcements.
    const bets = toggleSelection.mock.calls.splice(0) as [{ eventId: number; price: number }][];
    const said = jest.mocked(announce).mock.calls.splice(0).length;
    return [said, ...bets.map(([{ eventId, price }]) => `${eventId} at ${price}`)];
  };
  await render(<Button price={3} />);
  expect(await tap()).toEqual([0, "5 at 3"]);
  // The price falls from 3 to 2.5, so the tap announces instead of betting. A second tap at the
  // same moment is held back too.
  await screen.rerender(<Button price={2.5} />);
  expect(await tap()).toEqual([1]);
  expect(await tap()).toEqual([1]);
  clock.mockReturnValue(5000);
  await screen.rerender(<Button price={2.6} />);
  expect(await tap()).toEqual([0, "5 at 2.6"]);
  // The price is higher, but it belongs to outcome 6 instead of 5, so the first tap only
  // announces. Once the clock has moved on, the next tap bets.
  await screen.rerender(<Button price={4} id={6} />);
  expect(await tap()).toEqual([1]);
  clock.mockReturnValue(60_000);
  expect(await tap()).toEqual([0, "6 at 4"]);
  clock.mockRestore();
});
