/*
 * Follows one announcer through a series of price changes and taps, with the clock, the
 * announcements and the screen reader replaced. Each rerender stands for new prices, and each call
 * of `ensurePricesAnnounced` for a tap. The steps build on each other, so their order and times
 * matter.
 */
import { afterEach, expect, jest, test } from "@jest/globals";
import { cleanup, render, screen } from "@testing-library/react-native/pure";
import { Decimal } from "decimal.js";
import { announce } from "@/core/platform/announce";
import { usePriceAnnouncements } from "./usePriceAnnouncements";

jest.mock("@/core/platform/announce", () => ({ announce: jest.fn() }));
jest.mock("@/core/platform/useScreenReader", () => ({ useScreenReader: () => true }));

afterEach(cleanup);

let ensurePricesAnnounced: () => boolean;

function Button({ prices }: { readonly prices: readonly number[] }) {
  ensurePricesAnnounced = usePriceAnnouncements(() =>
    prices.map((price, id) => ({ id, price: new Decimal(price), text: () => `${price}` })),
  );
  return null;
}

test("announces falling prices, and accepts no tap before the player can have heard them", async () => {
  const clock = jest.spyOn(performance, "now").mockReturnValue(0);
  // Empties the record as it reads it, so each call returns just what was announced since the last
  // one.
  const takeSaid = () => jest.mocked(announce).mock.calls.splice(0).flat();
  await render(<Button prices={[2, 3]} />);
  await screen.rerender(<Button prices={[2.5, 3]} />);
  expect([takeSaid(), ensurePricesAnnounced()]).toEqual([[], true]);
  await screen.rerender(<Button prices={[2.1, 3]} />);
  // The first fall can't have been heard yet, so the second announcement repeats it.
  await screen.rerender(<Button prices={[2.1, 2.9]} />);
  expect(takeSaid()).toEqual(["2.1", "2.1, 2.9"]);
  expect([ensurePricesAnnounced(), takeSaid()]).toEqual([false, ["2.1, 2.9"]]);
  // "2.1, 2.9" has 8 characters and takes 1000 + 8 * 60 = 1480 ms, so it has been heard by now.
  clock.mockReturnValue(5000);
  expect([ensurePricesAnnounced(), takeSaid()]).toEqual([true, []]);
  await screen.rerender(<Button prices={[2.1, 2.8]} />);
  expect(takeSaid()).toEqual(["2.8"]);
  // From here on, the prices fall again before each announcement has ended.
  expect(ensurePricesAnnounced()).toBe(false);
  clock.mockReturnValue(10_000);
  await screen.rerender(<Button prices={[2.1, 2.7]} />);
  // The tap at 5000 was answered with 2.8, but the price is 2.7 now, so that answer no longer
  // holds and 2.7 is announced.
  expect(ensurePricesAnnounced()).toBe(false);
  clock.mockReturnValue(15_000);
  await screen.rerender(<Button prices={[2.2, 2.9]} />);
  await screen.rerender(<Button prices={[2.1, 2.8]} />);
  // The latest announcement is still running, but the answer to the previous tap, 2.1 and 2.7, was
  // heard at 11,180, and neither price is below it now.
  expect(ensurePricesAnnounced()).toBe(true);
  clock.mockRestore();
});
