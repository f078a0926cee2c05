/*
 * Runs PromotionsController against a fake backend and a fake player, and checks what takesPart
 * and isWaiting say after each step. The tests drive the traffic by hand: they place an order,
 * answer, refuse or drop it, and then answer the reload of the list that follows. The last test
 * hands the controller to protectionTest, together with functions that tap, read what the player
 * is told and read what the sandbox holds.
 */
import { expect, test, vi } from "vitest";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { protectionTest } from "~tests/protectionTest";
import type { WorldConnection } from "../../../../sandbox/WorldConnection";
import { PromotionsController } from "./PromotionsController";

function open() {
  const backend = new FakeBackend();
  const player = new FakePlayer();
  const promotions = new PromotionsController(backend, player);
  promotions.start();
  // The user id must be set before an order is placed: the controller remembers it and, when the
  // outcome arrives, reloads only if it's still the same.
  const logIn = (...codes: readonly string[]) => {
    setCurrentUserId("7");
    player.load();
    list(...codes);
  };
  /** Answers the next reload with these codes. */
  const list = (...codes: readonly string[]) =>
    backend.answer(asked(), { details: codes.map((Code) => ({ Code })) });
  // The latest request for the list counts, since every finished order causes another one.
  const asked = () =>
    backend.sent.findLast(({ command }) => command === "get_player_opt_ins")?.rid ?? "";
  // Two answers about "A": whether the player takes part, and whether that is still open. [false,
  // true] is a player who isn't on the list but has an order pending.
  const read = () => [promotions.takesPart("A"), promotions.isWaiting("A")];
  return { backend, player, promotions, logIn, list, read };
}

test("the button waits, and then shows what the backend holds", () => {
  const { backend, promotions, logIn, list, read } = open();
  expect(read()).toEqual([false, false]);
  logIn();

  promotions.optIn("A");
  expect(backend.sent.at(-1)).toMatchObject({ command: "client_opt_in", params: { code: "A" } });
  expect(read()).toEqual([false, true]);
  // The answer only marks the order as ended. The button waits on until a reloaded list shows the
  // outcome.
  backend.answer("OPT_IN");
  expect(read()).toEqual([false, true]);
  list("A", "B");
  expect(read()).toEqual([true, false]);

  promotions.optOut("A");
  // A refused order reloads the list too. "A" is still on it, so the player is shown as taking
  // part again.
  backend.refuse("OPT_OUT");
  list("A", "B");
  expect(read()).toEqual([true, false]);
  promotions.dispose();
});

test("a list that fails is retried, so that who takes part can leave", () => {
  const { backend, promotions, logIn, list, read } = open();
  logIn();
  promotions.optIn("A");
  backend.answer("OPT_IN");
  // The last request sent is the reload after the order. Its failure ends the waiting as well, and
  // the list from the login, which was empty, stays in force.
  backend.refuse(backend.sent.at(-1)?.rid ?? "");
  expect(read()).toEqual([false, false]);
  vi.advanceTimersByTime(30_000);
  list("A");
  expect(read()).toEqual([true, false]);
  promotions.dispose();
});

test("retries back off when the backend knows of no promotions", () => {
  const { backend, player, promotions } = open();
  setCurrentUserId("7");
  player.load();
  // A day has 1440 rounds of one minute. A retry at a fixed pace of one a minute would send about
  // 1440 requests, so fewer than 100 proves that the pauses grow.
  for (let minute = 0; minute < 24 * 60; minute++) {
    backend.refuse(backend.sent.at(-1)?.rid ?? "");
    vi.advanceTimersByTime(60_000);
  }
  expect(backend.sent.length).toBeLessThan(100);
  promotions.dispose();
});

test("an order whose answer is lost counts as the next session's list says", () => {
  const { backend, promotions, logIn, list, read } = open();
  logIn("B");
  promotions.optIn("A");
  // The old list doesn't tell whether the order was carried out, so "A" must keep waiting until
  // the new session's list arrives.
  backend.reconnect();
  expect(read()).toEqual([false, true]);
  list("A", "B");
  expect(read()).toEqual([true, false]);
  promotions.dispose();
});

test("nothing of a player stays, not even what was under way", () => {
  const { backend, player, promotions, logIn, read } = open();
  logIn("A");
  promotions.optOut("A");
  setCurrentUserId();
  player.forget();
  expect(read()).toEqual([false, false]);
  // Empties the record, so that the last check sees only what the late answer causes. The order
  // was placed by user "7", who is gone, so it must not lead to a reload.
  backend.takeSent();
  backend.answer("OPT_OUT");
  expect(backend.takeSent()).toEqual([]);
  promotions.dispose();
});

test("whatever goes wrong, players take part exactly where the app says so", () =>
  protectionTest({
    command: "client_opt_in",
    needsConnection: true,
    start(backend, session) {
      const promotions = new PromotionsController(backend, session);
      promotions.start();
      return {
        // As the button does: it ignores taps while it waits.
        tap: () => promotions.isWaiting("THREE_GAMES") || promotions.optIn("THREE_GAMES"),
        isToldInForce: () => promotions.takesPart("THREE_GAMES"),
        dispose: () => promotions.dispose(),
      };
    },
    // Asks the sandbox's own command for the list instead of the controller, so that a wrong claim
    // of the controller shows up.
    isInForce(world) {
      const connection = { player: world.players.get("demo") } as WorldConnection;
      const answer = world.commands.get("get_player_opt_ins")?.({}, connection);
      return JSON.stringify(answer).includes("THREE_GAMES");
    },
  }));
