/*
 * Drives the controller through a fake backend, whose answers stand for the list of multiples, the
 * prices of their outcomes and the result of a bet. The first test places a bet under the faults
 * that `faultTest` produces and counts the bets that arrive. The others keep the page open and
 * answer by hand: first the list, which makes the controller subscribe to outcomes, then prices,
 * which make cards visible. Bets are placed with a card taken from the visible ones, as the page
 * would do.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { toastQueue } from "@/core/feedback/ToastQueue";
import type { Disposer } from "@/core/state/Disposer";
import { readUserProfile } from "@/features/auth/UserProfile";
import { FakeBackend } from "~tests/FakeBackend";
import { faultTest } from "~tests/faultTest";
import { takeErrors } from "~tests/reportedErrors";
import { buildContext } from "../BetslipContext";
import { PredefinedMultiplesController } from "./PredefinedMultiplesController";

const contextOf = (oddsMode: number) =>
  buildContext(readUserProfile({ balance: 50 }).balance, { oddsMode, oddsFormat: 0 });

test("whatever goes wrong, a multiple of the day is placed once", async () => {
  await faultTest({
    command: "create_bets",
    async start(backend) {
      const multiples = new PredefinedMultiplesController(backend);
      multiples.followContext(contextOf(0));
      const dispose = multiples.watch();
      await vi.advanceTimersByTimeAsync(10);
      const [card] = multiples.predefinedMultiplesVisible;
      multiples.setMultipleStake(card!.id, "5");
      // Setting a stake replaces the card, so it must be read again: the earlier object still has
      // an empty stake and wouldn't be valid to place.
      const [rendered] = multiples.predefinedMultiplesVisible;
      // Unsubscribes, as when the page closes: an order must still be placed, and show its result.
      dispose();
      return {
        tap: () => multiples.placeMultiple(rendered!),
        isToldDone: () =>
          toastQueue.toasts.some(({ message }) => message === "COUPON.DUD_ACCEPTED"),
        dispose: () => multiples.dispose(),
      };
    },
    countDone: (world) => world.players.get("demo")!.bets.size,
  });
});

describe("with the page open", () => {
  let backend: FakeBackend;
  let multiples: PredefinedMultiplesController;
  let dispose: Disposer;

  beforeEach(() => {
    backend = new FakeBackend();
    multiples = new PredefinedMultiplesController(backend);
    multiples.followContext(contextOf(1));
    // Watching starts the request for the list, so a test can answer it at once.
    dispose = multiples.watch();
  });

  afterEach(() => {
    dispose();
    multiples.dispose();
  });

  // Each event id is also used as the id of its game, which is what `tellPrice` expects.
  const offer = (Id: string, Order: number, ...eventIds: number[]): JsonObject => ({
    Id,
    Order,
    DudType: 2,
    BonusPercent: 10,
    Selections: eventIds.map((SelectionId) => ({ SelectionId, MatchId: SelectionId })),
  });

  const list = (...details: JsonObject[]) =>
    backend.answer("GET_PREDEFINED_MULTIPLES", { details });

  // The subscription to an outcome is answered under its event id and gets the id `s1` for event
  // 1, under which later changes are pushed.
  function tellPrice(eventId: number, price: number) {
    const event = { [eventId]: { id: eventId, name: "Draw", price } };
    const game = { [eventId]: { id: eventId, market: { 4: { id: 4, event } } } };
    const data = { sport: { 1: { id: 1, competition: { 2: { id: 2, game } } } } };
    backend.answer(`${eventId}`, { subid: `s${eventId}`, data });
  }

  // An empty stake leaves a trailing space, as in "a ".
  const shown = () => multiples.predefinedMultiplesVisible.map(({ id, stake }) => `${id} ${stake}`);

  test("multiples appear in their order once they have prices, and keep their stakes", () => {
    list(offer("b", 2, 1, 2), offer("a", 1, 3, 4), offer("c", 3, 5, 6));
    expect([multiples.status, shown()]).toEqual(["loading", []]);
    // Events 5 and 6 get no price, so "c" stays hidden while the other two already end the loading
    // state.
    for (const eventId of [1, 2, 3, 4]) tellPrice(eventId, 2);
    expect([multiples.status, shown()]).toEqual(["loaded", ["a ", "b "]]);
    multiples.setMultipleStake("b", "5");
    // A new session loads the list again. Cards and stakes stay meanwhile, and the next list takes
    // over stakes by id.
    backend.reconnect();
    expect(shown()).toEqual(["a ", "b 5"]);
    list(offer("b", 2, 1, 2));
    expect(shown()).toEqual(["b 5"]);
  });

  test("the bet is sent as rendered, and clears only its own stake", () => {
    list(offer("a", 1, 1, 2), offer("b", 2, 1, 3));
    for (const eventId of [1, 2, 3]) tellPrice(eventId, 2);
    for (const id of ["a", "b"]) multiples.setMultipleStake(id, "5");
    const [rendered] = multiples.predefinedMultiplesVisible;
    // Event 1, which both multiples share, changes its price after rendering. The bet must still
    // carry 2, the price that the player saw.
    backend.push("s1", {
      sport: {
        1: {
          competition: { 2: { game: { 1: { market: { 4: { event: { 1: { price: 1.5 } } } } } } } },
        },
      },
    });
    // Drops what was sent so far, so that only the bet is left to compare.
    backend.takeSent();
    multiples.placeMultiple(rendered!);
    expect(backend.takeSent()).toMatchObject([
      {
        rid: "a",
        params: {
          bets: [
            {
              AcceptTypeId: 1,
              PredefinedMultipleId: "a",
              Events: [
                { SelectionId: 1, Coeficient: 2 },
                { SelectionId: 2, Coeficient: 2 },
              ],
            },
          ],
        },
      },
    ]);
    expect([multiples.isPlacing("a"), multiples.isPlacing("b")]).toEqual([true, false]);
    backend.answer("a", { Data: [] });
    expect(shown()).toEqual(["a ", "b 5"]);
  });

  // The callbacks run inside the test, after `beforeEach`, and so use the backend of that test.
  test.each<[what: string, happens: () => void, status: string]>([
    ["a refusal", () => backend.refuse("GET_PREDEFINED_MULTIPLES"), "error"],
    ["nonsense", () => backend.answer("GET_PREDEFINED_MULTIPLES", { details: 5 }), "error"],
    ["no multiples", () => list(), "loaded"],
    [
      "no prices",
      () => {
        // The list arrives but no price follows. The time advanced equals the controller's
        // timeout, which turns "loading" into "error".
        list(offer("a", 1, 1));
        vi.advanceTimersByTime(15_000);
      },
      "error",
    ],
  ])("%s ends the loading state", (_, happens, status) => {
    happens();
    expect(multiples.status).toBe(status);
    takeErrors();
  });
});
