/*
 * Checks that `atTime` runs its action once and not early, over long waits, after sleep and when
 * cancelled. The tests move the timers and the clock by hand.
 */
import { expect, test, vi } from "vitest";
import { atTime } from "./atTime";

const hour = 3_600_000;

// 30 days are 2,592,000,000 ms, more than the 2,147,483,647 that `setTimeout` can take, so this
// wait only works in slices of a minute.
test.each([
  ["soon", 2000],
  ["in a month, longer than a timer can count", 30 * 24 * hour],
])("it runs once, and not before its time: %s", (_when, ms) => {
  const action = vi.fn();
  atTime(Date.now() + ms, action);
  vi.advanceTimersByTime(ms - 1);
  expect(action).not.toHaveBeenCalled();
  vi.advanceTimersByTime(hour);
  expect(action).toHaveBeenCalledTimes(1);
});

test("what came due while the phone slept runs when the player is back, once", () => {
  const action = vi.fn();
  atTime(Date.now() + hour, action);
  const visibility = vi.spyOn(document, "visibilityState", "get").mockReturnValue("hidden");
  document.dispatchEvent(new Event("visibilitychange"));
  // The phone sleeps: its clock goes on, its timers don't.
  vi.setSystemTime(Date.now() + 2 * hour);
  expect(action).not.toHaveBeenCalled();
  visibility.mockRestore();
  document.dispatchEvent(new Event("visibilitychange"));
  // Being visible again starts a new count of 0 ms, which still needs the timers to move.
  vi.advanceTimersByTime(0);
  expect(action).toHaveBeenCalledTimes(1);
  vi.advanceTimersByTime(hour);
  expect(action).toHaveBeenCalledTimes(1);
});

test("a cancelled action never runs", () => {
  const action = vi.fn();
  const dispose = atTime(Date.now() + 1000, action);
  dispose();
  vi.advanceTimersByTime(hour);
  expect(action).not.toHaveBeenCalled();
});
