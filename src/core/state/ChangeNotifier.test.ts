/*
 * Tests the two duties of a notifier through a small counter: ending what it owns, and telling its
 * listeners. Timers move only by `advanceTimersByTime`, so each expected count follows from the
 * milliseconds passed.
 */
import { expect, test, vi } from "vitest";
import { after, every } from "@/core/time/timers";
import { takeErrors } from "~tests/reportedErrors";
import { ChangeNotifier } from "./ChangeNotifier";

class Counter extends ChangeNotifier {
  count = 0;

  countEvery(ms: number) {
    this.own(
      every(ms, () => this.add(1)),
      "counting",
    );
  }

  addLater(ms: number) {
    // Without a slot the disposer is its own key, so several of these can run side by side.
    return this.own(after(ms, () => this.add(100)));
  }

  add(more: number) {
    this.count += more;
    this.notify();
  }
}

test("dispose runs all owned disposers, and at once those owned later", () => {
  const counter = new Counter();
  counter.countEvery(1000);
  counter.addLater(5000);
  vi.advanceTimersByTime(2000);
  counter.dispose();
  counter.addLater(10);
  vi.advanceTimersByTime(10_000);
  // The ticks at 1000 and 2000. `add` counts even after disposal, so a timer that lived on would
  // show here.
  expect(counter.count).toBe(2);
});

test("a slot holds one disposer at a time", () => {
  const counter = new Counter();
  counter.countEvery(1000);
  counter.countEvery(1000);
  const endEarly = counter.addLater(500);
  endEarly();
  vi.advanceTimersByTime(1000);
  // The second call ended the first interval, or this would be 2; the timer ended early would have
  // added 100.
  expect(counter.count).toBe(1);
  counter.dispose();
});

test("listeners are called on each change until removed; one that throws doesn't stop the next", () => {
  const counter = new Counter();
  const heard: string[] = [];
  counter.addListener(() => {
    throw new Error("broken listener");
  });
  const dispose = counter.addListener(() => heard.push("change"));
  counter.add(1);
  dispose();
  counter.add(1);
  expect(heard).toEqual(["change"]);
  // The broken listener was never removed, so it throws on both changes.
  expect(takeErrors()).toHaveLength(2);
});
