/*
 * Loads a `KeptResponse` with hand-made fetch functions, so that the test decides when and how
 * each request ends. It checks which value and status remain after failures, overlapping loads and
 * a clear.
 */
import { expect, test } from "vitest";
import { takeErrors } from "~tests/reportedErrors";
import { HttpError } from "./HttpError";
import { KeptResponse } from "./KeptResponse";

// The last column counts error reports: an `HttpError` adds none, while another error is reported
// once.
test.each([
  ["no answer", new HttpError("offline"), 0],
  ["one that can't be read", new TypeError("no list"), 1],
])("%s is an error, and what was there stays", async (_what, failure, reports) => {
  // Each load takes the next function off the list. The rejection is created only when the second
  // load calls it, so it never goes unhandled.
  const answers = [async () => "news", () => Promise.reject(failure)];
  const response = new KeptResponse(() => answers.shift()!(), "", "news");
  await response.load();
  expect([response.status, response.value]).toEqual(["loaded", "news"]);
  await response.load();
  expect([response.status, response.value]).toEqual(["error", "news"]);
  expect(takeErrors()).toHaveLength(reports);
});

test("only the latest question counts, and none after its answer was cleared", async () => {
  const answers: ((text: string) => void)[] = [];
  const signals: AbortSignal[] = [];
  const fetch = (signal: AbortSignal) => {
    signals.push(signal);
    return new Promise<string>((resolve) => answers.push(resolve));
  };
  const response = new KeptResponse(fetch, "", "news");
  const loads = [response.load(), response.load()];
  // The answers arrive in reverse order. "first" comes after its request was aborted by the second
  // load, so it must not replace "second".
  answers[1]!("second");
  answers[0]!("first");
  await Promise.all(loads);
  expect([response.value, signals[0]!.aborted]).toEqual(["second", true]);

  const last = response.load();
  response.clear();
  answers[2]!("third");
  await last;
  expect([response.status, response.value]).toEqual(["init", ""]);
});
