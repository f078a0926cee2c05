/*
 * Checks that a `TreeSubscription` ends up with the right data and status, and leaves no
 * subscription open that it doesn't need. The tests play the backend: they answer a request by its
 * `rid`, push by `subid`, then compare `state()` and the commands from `sent()`. A `rid` is free
 * again once answered, so `A` can recur, while `A_2` means that `A` was still in flight. `sent()`
 * empties the list, so each call only shows what came after the previous one.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { FakeBackend } from "~tests/FakeBackend";
import { takeErrors } from "~tests/reportedErrors";
import type { JsonObject } from "./protocol";
import { captchaBlockedAnswer, reconnectAnswer } from "./syntheticAnswers";
import { type SubscriptionOptions, TreeSubscription } from "./TreeSubscription";

/** Holds numbers by name. Throws if a value is a text. */
class Numbers {
  all: JsonObject = {};
  replaceAll(tree: JsonObject) {
    this.all = {};
    this.applyUpdate(tree);
  }
  applyUpdate(delta: JsonObject) {
    // Throws before `all` is changed, so an invalid push leaves the shown data intact, as the test
    // of invalid pushes expects.
    if (Object.values(delta).includes("nonsense")) throw new TypeError("nonsense");
    this.all = { ...this.all, ...delta };
  }
}

let backend: FakeBackend;
let numbers: Numbers;
let subscription: TreeSubscription;

const request = (rid: string) => ({ command: "get", params: { source: "betting" }, rid });
const open = (rid: string) => subscription.open(() => request(rid));
const answer = (rid: string, subid: string, data: JsonObject) =>
  backend.answer(rid, { subid, data });

/** Commands sent since the last call, such as "get A" or "unsubscribe 7". */
const sent = () =>
  backend.takeSent().map(({ command, params, rid }) => `${command} ${rid ?? params?.subid}`);
const state = () => [subscription.status, numbers.all];

beforeEach(() => {
  backend = new FakeBackend();
  numbers = new Numbers();
  subscription = new TreeSubscription(backend, numbers);
});

afterEach(() => subscription.dispose());

test("the first answer brings the data, pushes update them, dispose unsubscribes", () => {
  open("A");
  // Reads `sent` without emptying it, since the last check still expects `get A`.
  expect(backend.sent[0]?.params).toEqual({ source: "betting", subscribe: true });
  answer("A", "7", { one: 1 });
  backend.push("7", { two: 2 });
  // No subscription with this `subid` is open here, so the push must be ignored.
  backend.push("8", { three: 3 });
  expect(state()).toEqual(["loaded", { one: 1, two: 2 }]);
  subscription.dispose();
  expect(sent()).toEqual(["get A", "unsubscribe 7"]);
});

test("of several requests the latest counts, in whatever order the answers come", () => {
  open("A");
  open("B");
  open("A");
  // The latest request answers first. The other two were abandoned, so their answers only serve to
  // learn which `subid`s to unsubscribe from.
  answer("A_2", "9", { right: 1 });
  answer("A", "7", { wrong: 1 });
  answer("B", "8", { wrong: 2 });
  expect(state()).toEqual(["loaded", { right: 1 }]);
  expect(sent()).toEqual(["get A", "get B", "get A_2", "unsubscribe 7", "unsubscribe 8"]);
});

test("unsubscribes when the answer arrives after the page has closed", () => {
  open("A");
  // Closing can't unsubscribe yet, as the `subid` comes with the answer. The listener therefore
  // stays until the abandoned request is answered.
  subscription.dispose();
  answer("A", "7", { one: 1 });
  expect(sent()).toEqual(["get A", "unsubscribe 7"]);
});

test("subscribes again on reconnect, also if there was no answer yet; the data stay meanwhile", () => {
  open("A");
  backend.fail("A");
  backend.reconnect();
  answer("A", "7", { one: 1 });
  sent();
  backend.reconnect();
  expect([...state(), sent()]).toEqual(["loading", { one: 1 }, ["unsubscribe 7", "get A"]]);
  answer("A", "8", { two: 2 });
  expect(state()).toEqual(["loaded", { two: 2 }]);
});

test("a request made while disconnected may be sent on reconnect: its subscription is closed", () => {
  // Ends the session before the request is made, so `A` is still taken when the reconnect asks
  // again, and the new request becomes `A_2`.
  backend.requestIds.endSession();
  open("A");
  backend.answers.emit(reconnectAnswer());
  // Subscription 7 isn't closed at once: `A_2` is still awaited and might get the same `subid`.
  // Hence `unsubscribe 7` comes last, after the answer with 8.
  answer("A", "7", { one: 1 });
  answer("A_2", "8", { two: 2 });
  expect([...state(), sent()]).toEqual([
    "loaded",
    { two: 2 },
    ["get A", "get A_2", "unsubscribe 7"],
  ]);
});

test("an error can be retried; an answer that comes late ends it, too", () => {
  open("A");
  backend.refuse("A");
  expect(subscription.status).toBe("error");
  subscription.refresh();
  // The timeout sets the status to "error" but leaves the request awaited, which is why the late
  // answer still counts.
  vi.advanceTimersByTime(15_000);
  expect(subscription.status).toBe("error");
  answer("A", "7", { one: 1 });
  expect(state()).toEqual(["loaded", { one: 1 }]);
});

test("data are stale while a refresh gets no answer, until new ones arrive", () => {
  open("A");
  answer("A", "7", { one: 1 });
  const isOld = (ms: number) => {
    vi.advanceTimersByTime(ms);
    return subscription.isStale;
  };
  backend.reconnect();
  // Data only count as stale after a second without an answer.
  expect([isOld(500), isOld(500), isOld(14_000)]).toEqual([false, true, true]);
  subscription.refresh();
  expect([subscription.status, isOld(0)]).toEqual(["loading", true]);
  answer("A_2", "8", { two: 2 });
  // Waits beyond the stale delay to show that the answer has also stopped the timers.
  expect(isOld(2000)).toBe(false);
});

test("a background refresh keeps the data current, whether its answer comes late, never or as an error", () => {
  open("A");
  answer("A", "7", { one: 1 });
  subscription.renew();
  // `renew` starts no timers, so even a minute without an answer makes nothing stale, and
  // subscription 7 still takes pushes.
  vi.advanceTimersByTime(60_000);
  backend.push("7", { two: 2 });
  expect([subscription.isStale, ...state()]).toEqual([false, "loaded", { one: 1, two: 2 }]);
  // The first renewal is still unanswered. It is abandoned here, and this one is sent as `A_2`.
  subscription.renew();
  backend.refuse("A_2");
  backend.push("7", { three: 3 });
  expect(state()).toEqual(["loaded", { one: 1, two: 2, three: 3 }]);
  subscription.renew();
  answer("A_2", "8", { four: 4 });
  // Answers the first renewal, long since abandoned: its data are dropped and its subscription 9
  // is closed.
  answer("A", "9", { late: 1 });
  expect(state()).toEqual(["loaded", { four: 4 }]);
  expect(sent().slice(-2)).toEqual(["unsubscribe 7", "unsubscribe 9"]);
});

test("a backend may give equal requests the same subscription: it stays open", () => {
  open("A");
  subscription.refresh();
  // The answer to the abandoned `A` marks 7 as unwanted, but closing waits for `A_2`. That one
  // brings 7 as well, so unsubscribing early would have cut off the subscription in use.
  answer("A", "7", { one: 1 });
  answer("A_2", "7", { two: 2 });
  subscription.renew();
  answer("A", "7", { three: 3 });
  expect([...state(), sent()]).toEqual(["loaded", { three: 3 }, ["get A", "get A_2", "get A"]]);
  subscription.renew();
  subscription.renew();
  // The same with a change of `subid`: 8 is unwanted at first, then taken over by `A_2`, so only
  // the old 7 is closed.
  answer("A", "8", { four: 4 });
  answer("A_2", "8", { five: 5 });
  expect([...state(), sent()]).toEqual([
    "loaded",
    { five: 5 },
    ["get A", "get A_2", "unsubscribe 7"],
  ]);
});

test("an invalid push causes a refresh, an invalid first answer an error", () => {
  open("A");
  answer("A", "7", { one: 1 });
  backend.push("7", { one: "nonsense" });
  expect(state()).toEqual(["loading", { one: 1 }]);
  // The status is "loading" this time, not "loaded", so the invalid data end in an error instead
  // of yet another refresh, which could go on forever.
  answer("A", "8", { one: "nonsense" });
  expect(subscription.status).toBe("error");
  expect(sent()).toEqual(["get A", "unsubscribe 7", "get A", "unsubscribe 8"]);
  expect(takeErrors()).toHaveLength(2);
});

test("a lookup is repeated on each reconnect", () => {
  const options: SubscriptionOptions = {
    lookup: () => request("NAMES"),
    request: ({ names }) => (names ? request(`FOLLOW_${names}`) : undefined),
  };
  subscription.open(options);
  backend.answer("NAMES", { names: "one" });
  answer("FOLLOW_one", "7", { one: 1 });
  backend.reconnect();
  expect(sent()).toEqual(["get NAMES", "get FOLLOW_one", "unsubscribe 7", "get NAMES"]);
  // Without `names`, `request` returns `undefined`: there is nothing to follow, so the tree is
  // emptied and counts as loaded, with no command sent.
  backend.answer("NAMES", {});
  expect([...state(), sent()]).toEqual(["loaded", {}, []]);
  for (const end of [
    () => backend.refuse("NAMES"),
    () => backend.answers.emit(captchaBlockedAnswer("NAMES")),
  ]) {
    // Sets the status back to "loading", so the second round can't pass on the error of the first.
    subscription.refresh();
    end();
    expect(subscription.status).toBe("error");
  }
});

test("the fallback is used if the first data aren't good enough, and never after a push", () => {
  const isEmpty = (data: JsonObject) => Object.keys(data).length === 0;
  subscription.open({
    request: () => request("A"),
    fallback: (data) => (isEmpty(data) ? request("B") : undefined),
  });
  answer("A", "7", {});
  expect([subscription.status, sent()]).toEqual(["loading", ["get A", "unsubscribe 7", "get B"]]);
  // Also empty, but the fallback is already in use, so this is accepted. Otherwise `B` would be
  // requested over and over.
  answer("B", "8", {});
  expect([subscription.status, sent()]).toEqual(["loaded", []]);
  // A reconnect starts over with the main request, not with the fallback used last.
  backend.reconnect();
  expect(sent()).toEqual(["unsubscribe 8", "get A"]);
});
