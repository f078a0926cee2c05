/*
 * Tests when the slip is booked and when its number counts as current. The two picks added before
 * each test form a multiple and start the 2 s wait, so the tests move the fake clock, take the
 * booking requests sent so far, and answer them with number 77.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { FakeBackend } from "~tests/FakeBackend";
import { openBetslip } from "~tests/openBetslip";
import { selectionOf } from "~tests/selectionOf";
import type { BetslipController } from "../BetslipController";

let backend: FakeBackend;
let betslip: BetslipController;

beforeEach(() => {
  setSiteConfigJson({
    features: { dud_booking: { enabled: true } },
    betting_options: { coupon_tabs: { multiple_tab: { enabled: true } } },
  });
  backend = new FakeBackend();
  betslip = openBetslip(backend);
  betslip.picks.add(selectionOf(1));
  betslip.picks.add(selectionOf(2, { price: 1.5 }));
});

afterEach(() => betslip.dispose());

/**
 * Takes the requests out of the fake backend, so each call returns just the bookings sent since
 * the last one.
 */
const takeBooked = () =>
  backend
    .takeSent()
    .filter(({ command }) => command === "create_dud_book_v2")
    .map(({ params }) => params?.bets);

const enterStake = (stake: string) =>
  betslip.cards.setCardStake(betslip.cards.list[0]?.id ?? "", stake);

const code = () => [betslip.booking.code.bookingId, betslip.booking.code.isCurrent];

test("bookings are debounced; after a change, the number isn't current until the next one", () => {
  vi.advanceTimersByTime(1900);
  // Restarts the wait: 3800 ms after the picks nothing has been sent, and 100 ms later the 2000 ms
  // since this change are over.
  enterStake("5");
  vi.advanceTimersByTime(1900);
  expect(takeBooked()).toEqual([]);
  vi.advanceTimersByTime(100);
  const selections = [
    { SelectionId: 1, Price: 2 },
    { SelectionId: 2, Price: 1.5 },
  ];
  expect(takeBooked()).toEqual([[{ DudType: 2, Selections: selections, Amount: 5 }]]);
  backend.answer("CREATE_DUD_BOOK", { details: { Id: 77 } });
  expect(code()).toEqual([77, true]);

  enterStake("50");
  expect(code()).toEqual([77, false]);
  // The player changes the stake back.
  enterStake("5");
  // The bets equal the booked ones again, which also cancels the waiting booking.
  expect(code()).toEqual([77, true]);
  vi.advanceTimersByTime(5000);
  expect(takeBooked()).toEqual([]);
  betslip.clearAll();
  expect(code()).toEqual([0, false]);
});

test("a price change makes no new booking, and outcomes that can't be combined aren't booked", () => {
  vi.advanceTimersByTime(2000);
  backend.answer("CREATE_DUD_BOOK", { details: { Id: 77 } });
  takeBooked();
  // Moves outcome 1 from 2 to 1.9. Prices aren't part of what identifies a bet, so this must not
  // start a booking.
  const event = { 1: { id: 1, price: 1.9 } };
  const game = { 1: { id: 1, market: { 4: { id: 4, event } } } };
  const data = { sport: { 1: { id: 1, competition: { 2: { id: 2, game } } } } };
  backend.answer("1", { subid: "s", data });
  expect(betslip.cards.list[0]?.selections[0]?.newPrice?.toNumber()).toBe(1.9);
  // Outcome 3 is of the same game as outcome 1, so the card can't be booked. The slip isn't empty,
  // so 77 stays, but no longer as the current number.
  betslip.picks.add(selectionOf(3, { gameId: 1 }));
  vi.advanceTimersByTime(5000);
  expect([takeBooked(), ...code()]).toEqual([[], 77, false]);
});
