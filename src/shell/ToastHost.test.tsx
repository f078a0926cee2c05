/*
 * Runs ToastHost against the shared toast and alert queues under fake timers, and reads which
 * toasts are on the screen after a given time. Each test renders through setUp, which also returns
 * helpers to list the shown texts and to let time pass.
 */
import { act, fireEvent, render } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { showAlert } from "@/core/feedback/showAlert";
import { showToast } from "@/core/feedback/showToast";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { ToastHost } from "./ToastHost";

// The queue outlives a test, so toasts left in it would show up in the next one.
afterEach(() => toastQueue.reset());

async function setUp() {
  const view = render(<ToastHost />);
  const shown = () => view.queryAllByTestId(/^CustomToast_/).map((text) => text.textContent);
  const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
  return { ...view, shown, pass };
}

test("toasts are seen one after the other, 3 seconds each, the same one only once", async () => {
  showToast("Before the app was drawn");
  // A minute passes with no host on the screen, and the toast must still get its full time
  // afterwards.
  vi.advanceTimersByTime(60_000);
  const { shown, pass } = await setUp();
  showToast("Second", { type: "error", duration: 5000 });
  showToast("Second", { type: "error", duration: 5000 });
  await pass(2900);
  expect(shown()).toEqual(["Before the app was drawn"]);
  // 2900 + 400 = 3300 ms: the first toast's 3 seconds are over, and so is the change to the next.
  await pass(400);
  expect(shown()).toEqual(["Second"]);
  await pass(5000);
  // Had the repeated toast been queued twice, it would still be showing here.
  expect(shown()).toEqual([]);
});

test("what comes under an alert can be read once the alert has gone", async () => {
  const { shown, pass } = await setUp();
  act(() => void showAlert("Your new level"));
  act(() => showToast("Your bet was accepted"));
  await pass(60_000);
  // The toast's time starts here, though it was asked for a minute ago: it is still there 2900 ms
  // later.
  act(() => alertQueue.reset());
  await pass(2900);
  expect(shown()).toEqual(["Your bet was accepted"]);
  await pass(400);
  expect(shown()).toEqual([]);
});

test("a tap runs the toast's action, unless it was meant for what lay there before", async () => {
  const onTap = vi.fn();
  const { getByText, getByRole, shown, pass } = await setUp();
  act(() => showToast("Your team scored", { type: "push", duration: 7000, onTap }));
  const isTouchable = () => getComputedStyle(getByRole("alert")).pointerEvents !== "none";
  // A toast lets taps through at first and takes them itself half a second later.
  expect(isTouchable()).toBe(false);
  await pass(500);
  expect(isTouchable()).toBe(true);
  fireEvent.click(getByText("Your team scored"));
  await pass(300);
  expect(onTap).toHaveBeenCalledTimes(1);
  expect(shown()).toEqual([]);
});

test("what can wait makes way for other news, and comes again after them", async () => {
  const { shown, pass } = await setUp();
  const news = { message: "You unlocked this", type: "informing", position: "top" } as const;
  act(() => toastQueue.show({ ...news, duration: 3500, canWait: true }));
  await pass(1000);
  // The waiting toast has had 1 of its 3.5 seconds when this one takes its place.
  act(() => showToast("Your bet was accepted"));
  await pass(500);
  expect(shown()).toEqual(["Your bet was accepted"]);
  await pass(3000);
  expect(shown()).toEqual(["You unlocked this"]);
  await pass(3500);
  expect(shown()).toEqual([]);
});
