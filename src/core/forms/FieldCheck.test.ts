import { expect, test, vi } from "vitest";
import { FakeBackend } from "~tests/FakeBackend";
import { FieldCheck } from "./FieldCheck";

function openCheck() {
  const backend = new FakeBackend();
  const check = new FieldCheck(backend, {
    ask: (value) => (value === "" ? undefined : { command: "check", params: { value }, rid: "C" }),
    read: ({ isRefused, answer }) => (isRefused ? "taken" : String(answer.data)),
  });
  check.start();
  const asked = () => backend.takeSent().map(({ params, rid }) => [params?.value, String(rid)]);
  return { backend, check, asked };
}

test("asks once the player pauses, and a verdict counts for its value alone", () => {
  const { backend, check, asked } = openCheck();
  for (const value of ["a", "an", "ann"]) check.check(value);
  expect(asked()).toEqual([]);
  vi.advanceTimersByTime(300);
  const [[value, rid] = []] = asked();
  expect([value, check.status]).toEqual(["ann", "checking"]);

  check.check("anna");
  backend.refuse(String(rid));
  expect([check.status, check.verdict]).toEqual(["checking", undefined]);
  vi.advanceTimersByTime(300);
  backend.refuse(String(asked()[0]?.[1]));
  expect([check.status, check.verdict]).toEqual(["done", "taken"]);

  check.check("");
  expect([check.status, check.verdict]).toEqual(["none", undefined]);
  check.dispose();
});

test("asks again after a break, and offers another try when no answer comes", () => {
  const { backend, check, asked } = openCheck();
  check.check("ann");
  vi.advanceTimersByTime(300);
  expect(asked()).toHaveLength(1);
  backend.reconnect();
  expect(asked()).toHaveLength(1);
  vi.advanceTimersByTime(30_000);
  expect(check.status).toBe("failed");
  check.retry();
  expect([check.status, asked().length]).toEqual(["checking", 1]);
  check.dispose();
});
