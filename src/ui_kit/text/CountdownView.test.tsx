/*
 * Moves the simulated clock and reads the digits, without the label keys that stand between them.
 */
import { act, render } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { UpdateGate, UpdateGateProvider } from "@/core/state/UpdateGate";
import { CountdownView } from "./CountdownView";

test("counts days, hours, minutes and seconds, and is gone at the end", () => {
  // 90,061 seconds are 86,400 + 3,600 + 60 + 1: one of each unit.
  const view = render(<CountdownView caption="" until={Date.now() + 90_061_000} />);
  const read = () => view.container.textContent?.replace(/COUNTDOWN_[A-Z]+/g, "");
  expect(read()).toBe("01:01:01:01");
  // Half a second is left, which is rounded up to a whole one.
  act(() => vi.advanceTimersByTime(90_060_500));
  expect(read()).toBe("00:00:00:01");
  act(() => vi.advanceTimersByTime(1000));
  expect(view.container.textContent).toBe("");
});

test("pauses while hidden, and shows the right time when visible again", () => {
  const gate = new UpdateGate();
  const view = render(
    <UpdateGateProvider value={gate}>
      <CountdownView caption="" until={Date.now() + 59_000} />
    </UpdateGateProvider>,
  );
  const read = () => view.container.textContent?.replace(/COUNTDOWN_[A-Z]+/g, "").slice(-2);
  act(() => vi.advanceTimersByTime(10_000));
  // Ten seconds have passed, but the closed gate holds back the update.
  expect(read()).toBe("59");
  const cover = gate.open();
  // After 10.1 of 59 seconds, 48.9 are left, shown as 49: the pause isn't added to the time.
  act(() => vi.advanceTimersByTime(100));
  expect(read()).toBe("49");
  cover();
});
