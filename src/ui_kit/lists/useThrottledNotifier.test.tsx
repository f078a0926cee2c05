/*
 * Logs each render of a view that listens to the throttled copy, to check how many changes share a
 * render.
 */
import { act, render } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { useNotifier } from "@/core/state/useNotifier";
import { useThrottledNotifier } from "./useThrottledNotifier";

class Counter extends ChangeNotifier {
  count = 0;
  add() {
    this.count++;
    this.notify();
  }
}

test("renders the first change at once, and those soon after it together", () => {
  const counter = new Counter();
  const rendered: number[] = [];
  const View = () => {
    const updates = useThrottledNotifier(counter);
    rendered.push(useNotifier(updates, () => counter.count));
    return null;
  };
  const view = render(<View />);
  // The first push passes at once and starts the pause; the other four wait for its end.
  for (let push = 0; push < 5; push++) act(() => counter.add());
  expect(rendered).toEqual([0, 1]);
  act(() => vi.advanceTimersByTime(100));
  expect(rendered).toEqual([0, 1, 5]);
  // The 5 began another pause, which has to run out before a change passes at once again.
  act(() => vi.advanceTimersByTime(100));
  act(() => counter.add());
  expect(rendered).toEqual([0, 1, 5, 6]);
  view.unmount();
});
