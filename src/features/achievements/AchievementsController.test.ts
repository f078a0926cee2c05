/*
 * Drives the achievements controller through a fake service and a fake player. The player's load
 * and forget stand for login and logout, and the service delivers answers, pushes and reconnects.
 * Much of it is about timing: answers carry the same request id, so a late one has to be told from
 * a current one by the order of requests. The tests also cover retries, invalid entries and
 * accounts that have no achievements.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { AuxiliarySocket } from "@/core/backend/AuxiliarySocket";
import { apiFeed } from "@/core/backend/feeds";
import type { JsonObject } from "@/core/backend/protocol";
import { setCurrentAuthToken } from "@/core/session/currentAuthToken";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { setIsChildSession } from "@/core/session/isChildSession";
import { achievement, FakeAchievements } from "~tests/FakeAchievements";
import { FakePlayer } from "~tests/FakePlayer";
import { takeErrors } from "~tests/reportedErrors";
import { type Achievement, needsAttention, progressFraction } from "./Achievement";
import { AchievementsController } from "./AchievementsController";

/**
 * Serves as both command and request id, so all list requests look alike in the answers.
 */
const start = "/gn/v2/start";
/**
 * The request id under which the service confirms or refuses a change to one achievement.
 */
const update = "/gn/player_achievement/update";

let service: FakeAchievements;
let player: FakePlayer;
/** Ids of the achievements with a banner, until it's dismissed. */
let told: string[];
let controller: AchievementsController;

beforeEach(() => {
  setCurrentUserId("7");
  service = new FakeAchievements();
  told = [];
  player = new FakePlayer();
  // Mirrors a banner: the call records the id, and the function it returns takes it out again.
  // What is left in told are the banners still up.
  const tell = ({ id }: Achievement) => {
    told.push(id);
    return () => void told.splice(told.indexOf(id), 1);
  };
  controller = new AchievementsController(service, player, tell);
  controller.start();
});
// Ends the controller, so that its timers and listeners don't reach into the next test.
afterEach(() => controller.dispose());

const at = (position: number, rest: JsonObject = {}) => achievement({ position, ...rest });
/**
 * Returns the ids of the requests sent since the last call, so each expectation covers just the
 * step before it.
 */
const takeSent = () => service.takeSent().map(({ rid }) => rid);
const ids = () => controller.achievements.map(({ id }) => id);

test("the player's achievements are asked for with the login, and stand in the site's order", () => {
  setCurrentAuthToken("secret");
  setCurrentCurrency("EUR");
  player.load();
  const params = { auth_token: "secret", user_id: "7", os: "android", currency: "EUR", lang: "en" };
  expect(service.takeSent()).toEqual([{ command: start, rid: start, params }]);
  // Sent as last, first, second, but sorted by the positions 3, 1 and 2. The nulls count as not
  // new and already opened, so "last" needs no attention. "first" does as an unopened unlock, and
  // "second" as a new one.
  service.answer({
    last: at(3, { is_new: null, is_opened: null }),
    first: at(1, { completed: true, is_opened: false }),
    second: at(2, { is_new: true }),
  });
  expect([ids(), controller.status]).toEqual([["first", "second", "last"], "loaded"]);
  expect(controller.attentionItems.map(({ id }) => id)).toEqual(["first", "second"]);
  expect(controller.completedItems.map(({ id }) => id)).toEqual(["first"]);

  controller.markOpened("first");
  controller.markNotNew("second");
  const player_id = "7";
  expect(service.takeSent().map(({ params }) => params)).toEqual([
    { auth_token: "secret", os: "android", player_id, achievement_id: "first", is_opened: true },
    { auth_token: "secret", os: "android", player_id, achievement_id: "second", is_new: false },
  ]);
  // A refused update leads to a reload, since the local list may no longer match the service's.
  service.answers.emit({ rid: update, ok: false });
  expect(takeSent()).toEqual([start]);
});

test("each one that was unlocked is told, and known as such before the list is", () => {
  player.load();
  service.answer({ a: at(1), b: at(2), c: at(3) });
  // Leaves a request in flight when the push arrives. Its answer is the outdated one below.
  controller.load();
  takeSent();
  const done = { completed: true, is_opened: false };
  service.push({ c: at(3, done), a: at(1, done), b: at(2) });
  // Told in the order of the push, c before a, and not by position. b isn't completed and gets no
  // banner. The whole push causes a single reload.
  expect([told, takeSent()]).toEqual([["c", "a"], [start]]);
  const isWaiting = () => needsAttention(controller.findAchievement("a")!);
  // This answer was already in flight when the update came.
  service.answer({ a: at(1), b: at(2), c: at(3) });
  // The outdated answer does replace the list, which has no completed item now, but
  // findAchievement still returns the pushed "a".
  expect([controller.completedItems.length, isWaiting()]).toEqual([0, true]);
  // This answers the reload that followed the push, so it overrides what the push said about "a".
  service.answer({ a: at(1, { completed: true }) });
  expect(isWaiting()).toBe(false);

  // Neither an empty push nor one that comes while the feature is off may tell anything or cause a
  // request.
  service.push(null);
  service.switchOn(false);
  service.push({ b: at(2, done) });
  expect([told, takeSent()]).toEqual([["c", "a"], []]);
});

test("requests are retried when the service fails or times out", () => {
  controller.load();
  // A failure starts a wait of 5000 ms. The second one, 3000 ms later, starts it afresh, so the
  // next request comes 5000 ms after that and not 2000 ms.
  service.answer(null, false);
  vi.advanceTimersByTime(3000);
  service.answer(null, false);
  expect([controller.status, takeSent()]).toEqual(["error", [start]]);
  vi.advanceTimersByTime(4900);
  expect(takeSent()).toEqual([]);
  vi.advanceTimersByTime(100);
  expect(takeSent()).toEqual([start]);
  service.answer({ a: at(1) });
  // A failed reload keeps the list.
  controller.load();
  // An answer that stays out for 10 seconds counts as a failure, and the retry follows 5 seconds
  // later.
  vi.advanceTimersByTime(10_000);
  expect([controller.status, ids(), takeSent()]).toEqual(["error", ["a"], [start]]);
  vi.advanceTimersByTime(5000);
  expect(takeSent()).toEqual([start]);
  // A reconnect asks again at once, without waiting for the timeout of the request before it.
  service.answers.emit({ rid: "RECONNECT", ok: true });
  expect(takeSent()).toEqual([start]);
  // With no user logged in a failure isn't retried, however long the wait.
  setCurrentUserId();
  service.answer(null, false);
  vi.advanceTimersByTime(60_000);
  expect(takeSent()).toEqual([]);
});

test("one that makes no sense is left out, and what is no list changes nothing", () => {
  player.load();
  // Each entry breaks one field: a required text is null, the progress isn't a number, the
  // position isn't whole, or the section isn't text. The faulty achievement is reported once and
  // its neighbours stay.
  for (const broken of [{ title: null }, { origin: "far" }, { position: 1.5 }, { section: [] }]) {
    service.answer({ a: at(1), b: at(2, broken), c: at(3) });
    expect([ids(), takeErrors().length]).toEqual([["a", "c"], 1]);
  }
  // An array is no list of achievements, and neither is an object without a single valid entry.
  // Both set the status to "error" and keep the earlier list.
  for (const unreadable of [["a"], { a: at(1, { title: null }) }]) {
    service.answer(unreadable);
    expect([ids(), controller.status]).toEqual([["a", "c"], "error"]);
  }
  expect(takeErrors()).toHaveLength(1);
});

test("nothing of one player is left for the next, nor do answers in flight arrive there", () => {
  player.load();
  service.answer({ a: at(1) });
  // The push causes one reload and the next line another, so two answers are outstanding when the
  // player is forgotten.
  service.push({ a: at(1, { completed: true }) });
  controller.load();
  player.forget();
  // Logging out clears the list, the pushed versions and the banners alike.
  expect([ids(), told, controller.findAchievement("a")]).toEqual([[], [], undefined]);
  player.load();
  // These two answers belong to the forgotten player's requests. They are skipped by count, and
  // the status stays "init" until the third one, which is the new player's.
  for (const late of ["a", "a"]) service.answer({ [late]: at(1) });
  expect([ids(), controller.status]).toEqual([[], "init"]);
  service.answer({ b: at(1) });
  expect(ids()).toEqual(["b"]);

  // The service doesn't know that the player has logged out.
  setCurrentUserId();
  player.forget();
  service.push({ b: at(1, { completed: true }) });
  expect(told).toEqual([]);
});

test("an answer that comes after the timeout can't reach the next player", () => {
  controller.load();
  vi.advanceTimersByTime(10_000);
  // The timeout by itself keeps the connection, because the same player is still there.
  expect(service.connections).toBe(1);
  player.forget();
  // The timed-out request could still be answered on the old connection. A new one makes sure that
  // its answer can't be taken for the next player's.
  expect(service.connections).toBe(2);
  service.answers.emit({ rid: "RECONNECT", ok: true });
  // This player's request waits behind the last player's.
  player.forget();
  player.load();
  vi.advanceTimersByTime(10_000);
  // Here the timeout does bring a new connection, as a request of the previous player is still
  // ahead in the queue.
  expect(service.connections).toBe(3);
});

test("of the requests that wait for a connection, only the last player's is sent", () => {
  let disconnect = () => {};
  const asked: string[] = [];
  // Uses the real socket class, since the test is about what it does with requests made while it
  // is disconnected. The fake connection records the auth token of whatever gets sent.
  const feed = new AuxiliarySocket(apiFeed, (_url, { onClosed }) => {
    disconnect = onClosed;
    return { send: (text) => asked.push(JSON.parse(text).params.auth_token), close() {} };
  });
  feed.start();
  const waiting = new AchievementsController(feed, player, () => () => {});
  // From here on both requests have to wait. The steps of 900, 2600 and 1000 ms place them before
  // the socket is back and the check after it.
  disconnect();
  vi.advanceTimersByTime(900);
  setCurrentAuthToken("first");
  waiting.load();
  vi.advanceTimersByTime(2600);
  setCurrentAuthToken("second");
  waiting.load();
  vi.advanceTimersByTime(1000);
  // The first player's request must be gone from the queue, or it would go out under a login that
  // is over.
  expect(asked).toEqual(["second"]);
  waiting.dispose();
  feed.dispose();
});

test("an account in an additional currency has none, and sends no request", () => {
  setIsChildSession(true);
  player.load();
  controller.load();
  // The status is "loaded" although nothing was asked, so the empty list counts as final and not
  // as pending.
  expect([takeSent(), ids(), controller.status]).toEqual([[], [], "loaded"]);
});

test("nor does it get those that were asked for before the app knew what account it is", () => {
  // A reconnect triggers a request without a login, which is the situation this test needs.
  const ask = () => service.answers.emit({ rid: "RECONNECT", ok: true });
  ask();
  service.answer({ seen: at(1) });
  // Still in flight when the account turns out to be a child session. Its answer must be ignored,
  // and the list received before must go too.
  ask();
  setIsChildSession(true);
  player.load();
  service.answer({ late: at(1) });
  expect([ids(), controller.status]).toEqual([[], "loaded"]);
});

// 3 of 4 is 0.75, and 9 of 4 and -1 of 4 are held within 0 and 1. A missing target counts as 1, so
// 0.4 stays 0.4. A target of 0 has no fraction and is never divided by.
test.each([
  [{ progress: 3, target: 4 }, 0.75],
  [{ progress: 9, target: 4 }, 1],
  [{ progress: -1, target: 4 }, 0],
  [{ progress: 0.4, target: undefined }, 0.4],
  [{ progress: 3, target: 0 }, undefined],
])("%j is %j of the way", (way, share) => {
  expect(progressFraction(way as Achievement)).toBe(share);
});
