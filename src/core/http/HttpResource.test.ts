/*
 * Follows the status and value of a loaded resource through failures, reconnections and
 * overlapping requests. The fetch function is replaced by one whose answers the tests hold in
 * their hands, so they decide when and in which order requests end. `reconnects.add()` plays the
 * part of a restored connection.
 */
import { expect, test, vi } from "vitest";
import { takeErrors } from "~tests/reportedErrors";
import { HttpError } from "./HttpError";
import { HttpResource } from "./HttpResource";
import { reconnects } from "./reconnects";

test.each([
  ["no answer", new HttpError("offline"), 0],
  ["one that can't be read", new TypeError("no list"), 1],
])("%s is an error, and what was there stays", async (_what, failure, reports) => {
  // Each load takes the next answer: the first succeeds, the second fails.
  const answers = [async () => "news", () => Promise.reject(failure)];
  const response = new HttpResource(() => answers.shift()!(), "", "news");
  await response.load();
  expect([response.status, response.value]).toEqual(["loaded", "news"]);
  await response.load();
  expect([response.status, response.value]).toEqual(["error", "news"]);
  // A lost connection isn't reported, while an answer that can't be read is.
  expect(takeErrors()).toHaveLength(reports);
});

test("a load that failed without a connection is retried on reconnect, once and only while it's wanted", async () => {
  const fetch = vi.fn<() => Promise<string>>().mockRejectedValue(new HttpError("offline"));
  const response = new HttpResource(fetch, "", "news");
  await response.load();
  reconnects.add();
  // The retry starts at once, as the second call, and is going to fail like the first.
  expect(response.status).toBe("loading");
  // The request on the dead connection fails only now.
  reconnects.add();
  // Applies to the third call, since the second has already taken its failure. The reconnection
  // noticed meanwhile has to trigger that third one.
  fetch.mockResolvedValueOnce("news");
  await vi.advanceTimersByTimeAsync(0);
  expect([response.value, fetch.mock.calls.length]).toEqual(["news", 3]);
  // The value is there by now, so another reconnection must not fetch again.
  reconnects.add();
  expect(fetch).toHaveBeenCalledTimes(3);

  await response.load();
  // The fourth call failed offline, which would normally earn a retry, but clearing withdraws the
  // wish for the value.
  response.clear();
  reconnects.add();
  expect(fetch).toHaveBeenCalledTimes(4);
});

test("only the latest request counts, and none after the value was cleared", async () => {
  const answers: ((text: string) => void)[] = [];
  const signals: AbortSignal[] = [];
  const fetch = (signal: AbortSignal) => {
    signals.push(signal);
    return new Promise<string>((resolve) => answers.push(resolve));
  };
  const response = new HttpResource(fetch, "", "news");
  const loads = [response.load(), response.load()];
  // The later request is answered first, so the older answer arrives last and must not replace
  // "second".
  answers[1]!("second");
  answers[0]!("first");
  await Promise.all(loads);
  // Starting the second load also aborts the signal of the first.
  expect([response.value, signals[0]!.aborted]).toEqual(["second", true]);

  const last = response.load();
  response.clear();
  // The answer arrives after the clearing and must not bring the value back.
  answers[2]!("third");
  await last;
  expect([response.status, response.value]).toEqual(["init", ""]);
});
