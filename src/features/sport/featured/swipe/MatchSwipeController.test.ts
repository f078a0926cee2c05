/*
 * Tests the stack of games that are swiped to add or skip a bet. `MatchSwipeController` gathers
 * the games of several lists into cards and then makes a request of its own, whose answer brings
 * current prices. A swipe to the end adds the outcome shown, and is refused if it can't be bet on.
 * The lists belong to the tests, which dispose of them along with the controller.
 */
import { expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { GameListSubscription } from "@/core/sport/GameListSubscription";
import { FakeBackend } from "~tests/FakeBackend";
import { openBetslip } from "~tests/openBetslip";
import { MatchSwipeController } from "./MatchSwipeController";
import { SwipeDeckController } from "./SwipeDeckController";

/**
 * The result is spread into a market's `event`, so it is keyed by its id. Game 7 has the draw as
 * 70 and the first team as 71, and `order` is what puts them in sequence.
 */
const outcome = (id: number, type: string, order: number, price: number) => ({
  [id]: { id, type, order, price, name: type },
});

/** The backend may send the draw first. */
const gameOf = (id: number, price: number): JsonObject => ({
  id,
  market: {
    [id]: {
      id,
      display_key: "WINNER",
      event: { ...outcome(id * 10, "X", 0, 3), ...outcome(id * 10 + 1, "P1", 1, price) },
    },
  },
});

const treeOf = (...games: JsonObject[]): JsonObject => {
  const game = Object.fromEntries(games.map((one) => [one.id, one]));
  return { sport: { 1: { id: 1, region: { 1: { id: 1, competition: { 1: { id: 1, game } } } } } } };
};

test("the stack has each game once, and a swipe adds what the card shows at its price of now", () => {
  const backend = new FakeBackend();
  const lists = ["A", "B"].map((rid) => {
    const list = new GameListSubscription(backend);
    list.open(() => ({ command: "get", rid }));
    return list;
  });
  // Just the parts of the betslip that a swipe uses. `addSelection` returns true, so that a
  // refused swipe can't be due to the slip.
  const betslip = { addSelection: vi.fn(() => true), sheet: { collapse: vi.fn() } };
  const swipe = new MatchSwipeController(backend, new SwipeDeckController());
  swipe.start(lists, betslip);
  backend.answer("A", { subid: "1", data: treeOf(gameOf(7, 2), gameOf(8, 2)) });
  // One list is still without an answer, and the stack waits for all of them.
  expect(swipe.status).toBe("loading");
  // Game 8 is in both lists, but gets one card. The ids are sorted for the comparison, as the
  // order of the cards isn't what is tested.
  backend.answer("B", { subid: "2", data: treeOf(gameOf(8, 2), gameOf(9, 2)) });
  expect(swipe.cards.map(({ gameId }) => gameId).sort()).toEqual([7, 8, 9]);

  // Game 9 is suspended by now, and the others have new prices.
  const { rid = "" } = backend.sent.at(-1) ?? {};
  backend.answer(rid, { subid: "3", data: treeOf(gameOf(7, 1.5), gameOf(8, 1.5), gameOf(9, 0)) });
  const stayed: number[] = [];
  for (const { gameId } of swipe.cards) {
    // False means that the card was refused and stays, so it has to be skipped to reach the next
    // one.
    if (!swipe.deck.swipe("end")) {
      stayed.push(gameId);
      swipe.deck.swipe("start");
    }
    // No animation runs here, so the test itself reports that the card has left.
    swipe.deck.onGone();
  }
  expect([stayed, toastQueue.toasts.map(({ message }) => message)]).toEqual([
    [9],
    ["SPORT.GAME_CARD.SUSPENDED_BETS"],
  ]);
  const added = betslip.addSelection.mock.calls.flat();
  expect(added).toHaveLength(2);
  // The price must be 1.5, from the latest answer, and not the 2 with which the lists came. The
  // outcome is the first team's, such as 71 for game 7, though the draw was sent first.
  expect(added).toEqual(
    expect.arrayContaining(
      [7, 8].map((gameId) =>
        expect.objectContaining({ gameId, eventId: gameId * 10 + 1, price: 1.5, source: "tinder" }),
      ),
    ),
  );
  for (const one of [swipe, ...lists]) one.dispose();
});

test.each([
  [
    "that ends",
    (backend: FakeBackend) => {
      // The game ends in both subscriptions, that of the list and that of the controller.
      // Otherwise one of them would still have it.
      for (const subid of ["1", "2"]) backend.push(subid, { sport: { 1: null } });
    },
  ],
  [
    "with old prices",
    (backend: FakeBackend) => {
      // No answer follows the reconnect, so the prices known are still those from before it.
      backend.reconnect();
      vi.advanceTimersByTime(1000);
    },
  ],
])("a game %s stays on its card, and can't be added", (_, change) => {
  const backend = new FakeBackend();
  const list = new GameListSubscription(backend);
  list.open(() => ({ command: "get", rid: "A" }));
  const betslip = { addSelection: vi.fn(() => true), sheet: { collapse: vi.fn() } };
  const swipe = new MatchSwipeController(backend, new SwipeDeckController());
  swipe.start([list], betslip);
  backend.answer("A", { subid: "1", data: treeOf(gameOf(7, 2)) });
  backend.answer(backend.sent.at(-1)?.rid ?? "", { subid: "2", data: treeOf(gameOf(7, 2)) });
  change(backend);
  // The game itself is kept for the card to show, but without markets there is nothing to add.
  expect(swipe.find(7)).toMatchObject({ id: 7, markets: [] });
  expect(swipe.deck.swipe("end")).toBe(false);
  expect(betslip.addSelection).not.toHaveBeenCalled();
  for (const one of [swipe, list]) one.dispose();
});

test("with quick bet on, the slip shows what was added from a card", () => {
  const backend = new FakeBackend();
  const list = new GameListSubscription(backend);
  list.open(() => ({ command: "get", rid: "A" }));
  const betslip = openBetslip(backend);
  betslip.sheet.setViewState("quickDud");
  const swipe = new MatchSwipeController(backend, new SwipeDeckController());
  swipe.start([list], betslip);
  backend.answer("A", { subid: "1", data: treeOf(gameOf(7, 2)) });
  // Only the list has been answered by now, so a swipe has to work with the list's prices too.
  swipe.deck.swipe("end");
  // Outcome 71 is the first team's in game 7. The slip must leave its quick bet view, or the
  // player wouldn't see the selection there.
  expect([betslip.isSelected(71), betslip.sheet.viewState]).toEqual([true, "collapsed"]);
  for (const one of [swipe, list, betslip]) one.dispose();
});
