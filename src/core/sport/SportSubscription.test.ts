/*
 * Drives a `SportSubscription` through a `FakeBackend` and checks both sides: the games and status
 * it shows, and the commands it sends. Before each test, request A is opened but not answered. The
 * tests then decide in which order answers, pushes, failures and timeouts arrive.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { Command, JsonMap } from "@/core/backend/protocol";
import { FakeBackend } from "~tests/FakeBackend";
import { takeErrors } from "~tests/reportedErrors";
import { SportSubscription } from "./SportSubscription";

const request = (rid: string): Command => ({ command: "get", params: { source: "betting" }, rid });

/**
 * Sport, region and competition are the same in all these trees, so a push with another game adds
 * it to the same competition.
 */
const treeOf = (game: number): JsonMap => ({
  sport: { 1: { region: { 2: { competition: { 3: { game: { [game]: { id: game } } } } } } } },
});

let backend: FakeBackend;
let games: SportSubscription;

/** What was sent since the last look: "get A", "unsubscribe 7". */
const sent = () =>
  backend.takeSent().map(({ command, params, rid }) => `${command} ${rid ?? params?.subid}`);
const ids = () => games.games.map(({ id }) => id);
/**
 * `rid` picks the request that is answered; `subid` names the subscription that pushes and
 * "unsubscribe" refer to from then on.
 */
const answer = (rid: string, subid: string, game: number) =>
  backend.answer(rid, { subid, data: treeOf(game) });

beforeEach(() => {
  backend = new FakeBackend();
  games = new SportSubscription(backend);
  games.open(request("A"));
});

// Some tests have already disposed of `games` themselves, so `dispose` has to bear a second call.
afterEach(() => games.dispose());

test("the first answer brings the games, pushes keep them current, the end is told", () => {
  expect(backend.sent[0]?.params).toMatchObject({ subscribe: true });
  answer("A", "7", 70);
  backend.push("7", treeOf(71));
  // Subscription 8 isn't the one that A opened, so game 72 must not show up.
  backend.push("8", treeOf(72));
  expect([games.status, ids()]).toEqual(["loaded", [70, 71]]);
  games.dispose();
  expect(sent()).toEqual(["get A", "unsubscribe 7"]);
});

test("after quick changes the last request wins, and every other subscription ends", () => {
  games.open(request("B"));
  games.open(request("A"));
  // The first and the last request share the rid "A". This answer belongs to the first, so it must
  // not end the loading.
  answer("A", "7", 70);
  answer("B", "8", 80);
  expect(games.status).toBe("loading");
  answer("A", "9", 90);
  expect([games.status, ids()]).toEqual(["loaded", [90]]);
  expect(sent()).toEqual(["get A", "get B", "get A", "unsubscribe 7", "unsubscribe 8"]);
});

test("what the answer opens after its page was left is ended, also if it comes very late", () => {
  games.dispose();
  answer("A", "7", 70);
  expect(sent()).toEqual(["get A", "unsubscribe 7"]);
  const slow = new SportSubscription(backend);
  slow.open(request("B"));
  // As long as it takes for an unanswered request to become an error; the answer to B comes even
  // later.
  vi.advanceTimersByTime(15_000);
  slow.open(request("C"));
  slow.dispose();
  answer("B", "8", 80);
  answer("C", "9", 90);
  expect(sent()).toEqual(["get B", "get C", "unsubscribe 8", "unsubscribe 9"]);
  expect(backend.answers.listenerCount).toBe(0);
});

test("after a break it asks again, also for a first answer that was lost; games stay meanwhile", () => {
  backend.fail("A");
  backend.reconnect();
  answer("A", "7", 70);
  // Empties the list of sent commands, so that the comparison below sees just what the second
  // break causes.
  sent();
  backend.reconnect();
  expect([games.status, ids(), sent()]).toEqual(["loading", [70], ["unsubscribe 7", "get A"]]);
  answer("A", "8", 80);
  expect(ids()).toEqual([80]);
});

test("an error can be retried: the backend's, and that of an answer which never comes", () => {
  backend.refuse("A");
  expect(games.status).toBe("error");
  games.retry();
  vi.advanceTimersByTime(15_000);
  expect(games.status).toBe("error");
  // Too late for the request that timed out: its subscription 7 is ended, and the next retry opens
  // another.
  answer("A", "7", 70);
  games.retry();
  answer("A", "8", 80);
  expect(ids()).toEqual([80]);
  expect(sent()).toEqual(["get A", "get A", "unsubscribe 7", "get A"]);
});

test("a push that makes no sense is answered by asking anew", () => {
  answer("A", "7", 70);
  // A text where the tree holds a sport. Game 70 stays visible until the new answer replaces it.
  backend.push("7", { sport: { 1: "gone" } });
  expect([games.status, ids()]).toEqual(["loading", [70]]);
  answer("A", "8", 80);
  expect(ids()).toEqual([80]);
  expect(takeErrors()).toHaveLength(1);
});
