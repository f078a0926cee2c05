/*
 * Checks how a `BackendResource` moves between init, loading, loaded and error as answers,
 * refusals, disconnects and timeouts come in. The tests play the backend by hand through
 * `FakeBackend` and move the time themselves. `state()` joins status and value in one string, so
 * that one expectation covers both.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { FakeBackend } from "~tests/FakeBackend";
import { takeErrors } from "~tests/reportedErrors";
import { BackendResource } from "./BackendResource";
import { captchaBlockedAnswer } from "./syntheticAnswers";

let backend: FakeBackend;
let answer: BackendResource<string>;

const state = () => `${answer.status} "${answer.value}"`;

beforeEach(() => {
  backend = new FakeBackend();
  const read = ({ data }: { data: object }) => {
    if (!("name" in data)) throw new TypeError("no name");
    return String(data.name);
  };
  answer = new BackendResource(backend, { command: "get_name", rid: "NAME" }, read, "");
});

afterEach(() => answer.dispose());

test("without a session it's loading until the timeout of 15 s, and loads in the next session at once", () => {
  answer.load();
  backend.fail("NAME");
  vi.advanceTimersByTime(14_000);
  expect(state()).toBe('loading ""');
  vi.advanceTimersByTime(1000);
  expect(state()).toBe('error ""');
  backend.reconnect();
  expect(state()).toBe('loading ""');
  backend.answer("NAME", { name: "Ann" });
  expect(state()).toBe('loaded "Ann"');
  // Once loaded, the resource doesn't reload on a reconnect.
  backend.takeSent();
  backend.reconnect();
  expect(backend.sent).toEqual([]);
});

test("a request in flight at a disconnect is repeated once", () => {
  answer.load();
  backend.reconnect();
  // One request from `load` and one repeat in the new session.
  expect([state(), backend.takeSent().length]).toEqual(['loading ""', 2]);
  backend.answer("NAME", { name: "Ann" });
  expect(state()).toBe('loaded "Ann"');
});

test("keepCurrent loads once in each session, until it's disposed", () => {
  const dispose = answer.keepCurrent();
  const countRequests = () => {
    backend.takeSent();
    backend.reconnect();
    return backend.takeSent().length;
  };
  expect(countRequests()).toBe(1);
  // Without this answer the status would stay "loading", and the next count would show the repeat
  // of an open request instead of the reload by `keepCurrent`.
  backend.answer("NAME", { name: "Ann" });
  expect(countRequests()).toBe(1);
  backend.answer("NAME", { name: "Ann" });
  dispose();
  expect(countRequests()).toBe(0);
});

test("an answer after the timeout of 15 s ends the error", () => {
  answer.load();
  vi.advanceTimersByTime(20_000);
  expect(state()).toBe('error ""');
  backend.answer("NAME", { name: "Ann" });
  expect(state()).toBe('loaded "Ann"');
});

test.each([
  ["a CAPTCHA that was not passed", () => backend.answers.emit(captchaBlockedAnswer("NAME"))],
  ["a refusal", () => backend.refuse("NAME")],
  ["a refusal by what lies behind the backend", () => backend.answer("NAME", { HasError: true })],
  ["an answer that makes no sense", () => backend.answer("NAME")],
])("%s is an error at once, and the value stays", (name, end) => {
  // Gives the resource a value first, to show that a failed load keeps it.
  answer.replace("Ann");
  answer.load();
  end();
  expect(state()).toBe('error "Ann"');
  // Only the answer without a name gets as far as `read`, which throws, and only that is reported.
  // `HasError` is handled before `read` is called.
  expect(takeErrors()).toHaveLength(name.includes("no sense") ? 1 : 0);
});

test("clear drops another player's data, and a late answer doesn't restore them", () => {
  answer.load();
  // Has to end the load as well: neither the answer, the new session nor the timeout below may
  // change the state.
  answer.clear();
  backend.answer("NAME", { name: "Ann" });
  backend.reconnect();
  vi.advanceTimersByTime(15_000);
  expect(state()).toBe('init ""');
});
