/*
 * Tests how booked bets get into a slip. Loading takes two answers, and the helpers play the
 * backend's part: `open` sends the booking, `offer` sends what can still be bet on, and `press`
 * answers the question that comes between them if the slip is in use. The calls have to keep this
 * order, because the second request waits for the player's choice. The first test goes the whole
 * way instead, from booking to loading, with two slips connected to one sandbox world.
 */
import { Decimal } from "decimal.js";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { NetworkLog } from "@/core/backend/NetworkLog";
import type { Json } from "@/core/backend/protocol";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { channelTo } from "~tests/channelTo";
import { FakeBackend } from "~tests/FakeBackend";
import { openBetslip } from "~tests/openBetslip";
import { takeErrors } from "~tests/reportedErrors";
import { selectionOf } from "~tests/selectionOf";
import { World } from "../../../../sandbox/World";
import type { BetslipController } from "../BetslipController";

let backend: FakeBackend;
let betslip: BetslipController;

beforeEach(() => {
  const tab = { enabled: true };
  // Without the booking feature, the slip in the first test would never get a number. The three
  // tabs let a loaded booking select the one that fits its bet.
  setSiteConfigJson({
    features: { dud_booking: { enabled: true } },
    betting_options: { coupon_tabs: { single_tab: tab, multiple_tab: tab, system_tab: tab } },
  });
  backend = new FakeBackend();
  betslip = openBetslip(backend);
});

afterEach(() => betslip.dispose());

/** A booked bet, as the backend sends it. Each outcome is of a different game. */
const booked = (dud_type: number, amount: number, ...eventIds: number[]) => ({
  dud_type,
  amount,
  selections: eventIds.map((id) => ({ selection_id: id, market_id: 10 * id, match_id: id })),
});

/**
 * With an empty slip, this answer causes the next request at once. Otherwise an alert asks first,
 * and `press` must come before `offer`.
 */
function open(...bets: Json[]) {
  betslip.booking.requestBooking(77);
  backend.answer("GET_BOOKING_BY_ID", { details: { id: 77, bets } });
}

/** The backend still offers these outcomes, at a price of 3. */
function offer(...eventIds: number[]) {
  // The ids follow the pattern of `booked`: outcome 2 is in market 20 of game 2. Without ids, the
  // answer holds no games, as if everything booked had ended.
  const game = eventIds.map((id) => {
    const event = { [id]: { id, price: 3 } };
    return [id, { id, is_blocked: 0, market: { [10 * id]: { id: 10 * id, event } } }];
  });
  backend.answer("CHECK_GAMES_IN_BOOKING", { game: Object.fromEntries(game) });
}

/**
 * Uses the latest alert. In the question about a slip in use, 0 clears the slip and 1 keeps what
 * is in it.
 */
const press = (position: number) => alertQueue.alerts.at(-1)?.actions[position]?.onPressed?.();
const alerts = () => alertQueue.alerts.map(({ title, subtitle }) => `${title} ${subtitle}`);
const slip = () => betslip.selections.map(({ eventId, price }) => [eventId, price?.toNumber()]);
const stakes = () => betslip.cards.list.map(({ type, stake }) => [type, stake]);

test("bets booked by one player load into another's slip, at current prices", async () => {
  const world = new World();
  const enter = async () => {
    const socket = new CorvexSocket(channelTo(world), "uid", new NetworkLog());
    socket.init();
    await vi.advanceTimersByTimeAsync(10);
    return { socket, betslip: openBetslip(socket) };
  };
  const one = await enter();
  const games = [...world.sport.games].filter(({ sport, isLive }) => sport.id === 1 && !isLive);
  for (const game of games.slice(0, 3)) {
    const [event] = game.market("P1XP2").events;
    one.betslip.addSelection({ eventId: event!.id, gameId: game.item.id, price: 2 });
    // The price changes after the pick at 2, so the 3 expected in the other slip can only be the
    // current price.
    game.setPrices("P1XP2", 3, 3, 3);
  }
  const { cards, booking } = one.betslip;
  // The tab comes before the stake, because the stake is set on a card and the tab decides which
  // cards there are.
  cards.selectTab(cards.tabState.items.at(-1)!);
  cards.setCardStake(cards.list[0]!.id, "5");
  // Covers the 2000 ms that a booking waits after the last change, with 100 ms left for the answer
  // that brings the number.
  await vi.advanceTimersByTimeAsync(2100);

  const other = await enter();
  other.betslip.booking.requestBooking(booking.code.bookingId);
  await vi.advanceTimersByTimeAsync(10);
  const { selections, cards: filled } = other.betslip;
  expect(selections.map(({ eventId }) => eventId)).toEqual(
    one.betslip.selections.map(({ eventId }) => eventId),
  );
  expect(selections.map(({ price }) => price?.toNumber())).toEqual([3, 3, 3]);
  expect(filled.list.map(({ type, stake }) => [type, stake])).toEqual([["system", "5.00"]]);
  for (const { betslip, socket } of [one, other]) {
    betslip.dispose();
    socket.dispose();
  }
  // Lets the connection's closing timer run out.
  vi.runOnlyPendingTimers();
});

test("kept selections stay as they are, with their stakes; booked ones are added", () => {
  betslip.picks.add(selectionOf(1));
  betslip.cards.setCardStake(betslip.cards.list[0]?.id ?? "", "20");
  // Outcome 1 is both in the slip and in the booking. It must keep its price of 2 and its stake of
  // 20, although 3 is offered and 5 was booked. Outcome 2 is new and gets the booked 7.
  open(booked(1, 5, 1), booked(1, 7, 2));
  press(1);
  offer(1, 2);
  expect(slip()).toEqual([
    [1, 2],
    [2, 3],
  ]);
  expect(stakes()).toEqual([
    ["single", "20"],
    ["single", "7.00"],
  ]);
});

test("a booking asks before it joins the change of a placed bet, even one without outcomes", () => {
  // The slip has no outcomes here, but changing a placed bet is enough to make it count as in use.
  // Choosing to clear it also ends that change.
  betslip.edited.begin({ dudId: 7, cashOutAmount: new Decimal(5), eventIds: [1] });
  open(booked(1, 5, 2));
  press(0);
  offer(2);
  expect([slip(), betslip.edited.state]).toEqual([[[2, 3]], undefined]);
});

test("the slip is replaced when the booked bets are there, and not if they are gone", () => {
  betslip.picks.add(selectionOf(1));
  open(booked(2, 0, 8, 9));
  press(0);
  // Nothing is offered any more, so the load stops before it touches the slip: outcome 1 stays,
  // although the player chose to clear it.
  offer();
  expect([slip(), alerts().at(-1)]).toEqual([
    [[1, 2]],
    "DUD_BOOKING.ERROR_ALERT.TITLE DUD_BOOKING.ERROR_ALERT.DEAD_SUBTITLE",
  ]);
  open(booked(2, 0, 8, 9));
  press(0);
  // One of the two booked outcomes is left. It replaces the slip, and the alert tells that the
  // other is missing.
  offer(9);
  expect([slip(), alerts().at(-1)]).toEqual([
    [[9, 3]],
    "DUD_BOOKING.INFO_ALERT_DEAD_EVENTS.TITLE DUD_BOOKING.INFO_ALERT_DEAD_EVENTS.SUBTITLE",
  ]);
});

test("with two bets on one game, the game doesn't count as ended", () => {
  // Outcomes are counted, not games: two are booked and two are offered, so no alert about ended
  // events may appear, although there is just one game.
  const selections = [1, 2].map((id) => ({ selection_id: id, market_id: 10, match_id: 5 }));
  open({ dud_type: 1, amount: 0, selections });
  const event = { 1: { id: 1, price: 2 }, 2: { id: 2, price: 4 } };
  const game = { 5: { id: 5, is_blocked: 0, market: { 10: { id: 10, event } } } };
  backend.answer("CHECK_GAMES_IN_BOOKING", { game });
  expect([betslip.selections.length, alerts()]).toEqual([2, []]);
});

// The details come as a text, as an empty booking, or in a shape that can't be read. In each case
// the player gets one alert, and the slip must not stay in its loading state.
test.each<[why: string, details: Json, text: string]>([
  ["the backend says why", "It has expired", "It has expired"],
  ["nothing is in it", { id: 77, bets: [] }, "DUD_BOOKING.ERROR_ALERT.EMPTY_SUBTITLE"],
  ["it makes no sense", { id: 77, bets: [{ selections: 5 }] }, "LOADING.ERROR_TEXT"],
])("a booking that can't be opened is told as such: %s", (_, details, text) => {
  betslip.booking.requestBooking(77);
  backend.answer("GET_BOOKING_BY_ID", { details });
  expect([alerts(), betslip.booking.isLoading]).toEqual([
    [`DUD_BOOKING.ERROR_ALERT.TITLE ${text}`],
    false,
  ]);
  // Clears the error report that the unreadable answer has caused: it would fail the test.
  takeErrors();
});
