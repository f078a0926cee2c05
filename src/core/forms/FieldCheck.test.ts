/*
 * Plays the backend's side of a `FieldCheck` by hand and moves simulated time on, to see which
 * requests go out and which answers still count. `openCheck` sets this up, and its `asked` hands
 * over the requests sent since its last call, as pairs of value and request id.
 */
import { expect, test, vi } from "vitest";
import { FakeBackend } from "~tests/FakeBackend";
import { Random } from "../../../sandbox/Random";
import { FieldCheck } from "./FieldCheck";

function openCheck() {
  const backend = new FakeBackend();
  const check = new FieldCheck(backend, {
    concerns: (value) => value !== "",
    async find(value, { request }) {
      const first = await request({ command: "check", params: { value }, rid: "C" });
      // A refusal ends the chain with "taken"; no answer gives `undefined`, which the check shows
      // as "failed".
      if (!first || first.isRefused) return first && "taken";
      const second = await request({ command: "describe", params: { value }, rid: "D" });
      return second && String(second.answer.data.text);
    },
  });
  check.start();
  const asked = () => backend.takeSent().map(({ params, rid }) => [params?.value, String(rid)]);
  const pass = (ms = 0) => vi.advanceTimersByTimeAsync(ms);
  return { backend, check, asked, pass };
}

test("debounces its requests, and drops the verdict when the value changes", async () => {
  const { backend, check, asked, pass } = openCheck();
  // Each value restarts the 300 ms, so a single request goes out, for "ann".
  for (const value of ["a", "an", "ann"]) check.check(value);
  expect(asked()).toEqual([]);
  await pass(300);
  const [[value, rid] = []] = asked();
  expect([value, check.status]).toEqual(["ann", "checking"]);

  check.check("anna");
  // This refusal belongs to "ann", whose signal was aborted when "anna" came, so it must not
  // become a verdict.
  backend.refuse(String(rid));
  await pass();
  expect([check.status, check.verdict]).toEqual(["checking", undefined]);
  await pass(300);
  backend.refuse(String(asked()[0]?.[1]));
  await pass();
  expect([check.status, check.verdict]).toEqual(["done", "taken"]);

  check.check("");
  expect([check.status, check.verdict]).toEqual(["none", undefined]);
  check.dispose();
});

test("a new value ends the former one's chain of requests", async () => {
  const { backend, check, asked, pass } = openCheck();
  check.check("ann");
  await pass(300);
  backend.answer("C");
  // Runs before `find` resumes from its `await`. By then the signal is aborted, which keeps
  // request D for "ann" from being sent.
  check.check("bo");
  await pass();
  expect(asked()).toEqual([["ann", "C"]]);
  await pass(300);
  backend.answer("C");
  await pass();
  backend.answer("D", { text: "Bo" });
  await pass();
  expect([check.value, check.verdict]).toEqual(["bo", "Bo"]);
  check.dispose();
});

test("a backend that can't tell now gives no verdict", async () => {
  const { backend, check, asked, pass } = openCheck();
  check.check("ann");
  await pass(300);
  backend.refuse("C", "3");
  await pass();
  expect([check.status, check.verdict]).toEqual(["failed", undefined]);
  check.retry();
  // The refused request is still in the list, next to the one that `retry` sends without the
  // debounce.
  expect(asked()).toHaveLength(2);
  check.dispose();
});

test("retries after a reconnect, and lets the player retry after a timeout", async () => {
  const { backend, check, asked, pass } = openCheck();
  check.check("ann");
  await pass(300);
  expect(asked()).toHaveLength(1);
  // A new session repeats a check under way at once, so the request is there without another 300
  // ms.
  backend.reconnect();
  await pass();
  expect([check.status, asked().length]).toEqual(["checking", 1]);
  await pass(30_000);
  expect(check.status).toBe("failed");
  check.retry();
  expect([check.status, asked().length]).toEqual(["checking", 1]);
  check.dispose();
});

test("answers in the wrong order never apply to another value", async () => {
  const random = new Random(7);
  const backend = new FakeBackend();
  backend.send = ({ rid, params }) => {
    const answer = () => backend.answer(String(rid), { about: params?.value ?? "" });
    // Answers take up to 1500 ms, longer than the longest step between keys, so they can arrive
    // after the value has changed.
    setTimeout(answer, random.between(0, 1500));
  };
  const check = new FieldCheck(backend, {
    concerns: (value) => value.length > 1,
    async find(value, { request }) {
      const decision = await request({ command: "check", params: { value }, rid: "C" });
      return decision && String(decision.answer.data.about);
    },
  });
  check.start();
  let verdicts = 0;
  check.addListener(() => {
    if (check.status !== "done") return;
    verdicts += 1;
    expect(check.verdict).toBe(check.value);
  });
  for (let key = 0; key < 2000; key++) {
    check.check("kestrin".slice(0, random.between(1, 8)));
    // After 50 or 100 ms a changed value is still in its debounce; 400 and 1000 ms let its request
    // go out.
    await vi.advanceTimersByTimeAsync(random.pick([50, 100, 400, 1000]));
  }
  // Covers the last debounce and the slowest answer: 300 + 1500 ms.
  await vi.advanceTimersByTimeAsync(2000);
  // Without this, the test would pass even if no verdict ever came.
  expect(verdicts).toBeGreaterThan(100);
  check.dispose();
});
