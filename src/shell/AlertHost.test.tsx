/*
 * Tests which taps and back presses an alert accepts, and when. They run on a fake clock that
 * `pass` moves forward, because an alert ignores input just after it comes to the top and stays on
 * screen for a while after it has left the queue. Escape on the window stands for the back button.
 * The shared `alertQueue` carries over between tests, so each one that closes its alerts also
 * waits for them to disappear.
 */
import { act, fireEvent, render } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { type AlertOptions, showAlert } from "@/core/feedback/showAlert";
import { showAppAlertDialog } from "@/core/feedback/showAppAlertDialog";
import { setTexts } from "@/core/localization/translate";
import { AlertHost } from "./AlertHost";
import { DrawerFrame } from "./drawer/DrawerFrame";

/**
 * Does nothing, but its mere presence marks a button as one that acts, which the back button may
 * not press for the player.
 */
const onPressed = () => undefined;
const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));

test("a button closes the alert before it acts; one that doesn't close only acts", async () => {
  // Holds the queue's length at each press: 1 for "Show it", which leaves the alert open, then 0
  // for "Clear", whose alert is out of the queue before its callback runs.
  const openWhenPressed: number[] = [];
  const onPressed = () => openWhenPressed.push(alertQueue.alerts.length);
  const view = render(<AlertHost />);
  act(() =>
    showAlert("Clear the betslip?", {
      primaryAction: { label: "Show it", style: "ok", onPressed, closesDialog: false },
      lastAction: { label: "Clear", style: "destructive", onPressed },
    }),
  );
  fireEvent.click(view.getByText("Show it"));
  fireEvent.click(view.getByText("Clear"));
  expect(openWhenPressed).toEqual([1, 0]);
  await pass(500);
  expect(view.queryByRole("alertdialog")).toBeNull();
});

test("the second tap of two answers no alert that the first one brought, or laid open", async () => {
  const view = render(<AlertHost />);
  act(() => showAlert("Place it once more?", { lastAction: { label: "Yes", style: "ok" } }));
  // The parent of the dialog is the view that loses its pointer events while the alert can't be
  // tapped. It belongs to the first alert, and is checked again after the second has come and
  // gone.
  const { parentElement: place } = view.getByRole("alertdialog");
  const isUntouchable = () => place && getComputedStyle(place).pointerEvents === "none";
  expect(isUntouchable()).toBe(true);
  await pass(500);
  expect(isUntouchable()).toBe(false);

  act(() => showAlert("You won", { primaryAction: { label: "Fine", style: "ok" } }));
  await pass(500);
  fireEvent.click(view.getByText("Fine"));
  // Closing "You won" lays the first alert open, and its wait starts afresh.
  expect(isUntouchable()).toBe(true);
  await pass(500);
  expect(isUntouchable()).toBe(false);
});

test("a countdown is shown to its end; the alert closes a second later", async () => {
  setTexts({ SECONDS_LEFT: "{seconds} s" });
  const view = render(<AlertHost />);
  act(() => showAlert("Still there?", { countdownSeconds: 2, countdownTextKey: "SECONDS_LEFT" }));
  view.getByText("2 s");
  await pass(2000);
  view.getByText("0 s");
  // 1000 ms for the last second at zero, and 300 ms for the closing animation.
  await pass(1300);
  expect(view.queryByRole("alertdialog")).toBeNull();
});

// In the row with "Leave", the button that only closes is neither a "cancel" nor the last one, so
// the back button may not stand in for it.
test.each<[buttons: string, isClosed: boolean, AlertOptions]>([
  ["a lone OK", true, {}],
  ["Not now", true, { lastAction: { label: "Not now", style: "cancel" } }],
  ["a red no below a yes", true, { lastAction: { label: "No", style: "destructive" } }],
  [
    "a yes that only closes, and a no that acts",
    false,
    { lastAction: { label: "Leave", style: "ok", onPressed } },
  ],
  ["a lone OK that acts", false, { primaryAction: { label: "OK", style: "ok", onPressed } }],
  ["a no that acts", false, { lastAction: { label: "Log out", style: "cancel", onPressed } }],
  ["no way out", false, { hideDefaultAction: true }],
])("the back button and an alert with %s", async (_, isClosed, options) => {
  render(<AlertHost />);
  act(() => showAlert("Title", options));
  const goBack = () => fireEvent.keyDown(window, { key: "Escape" });
  // A back press this soon after the alert opened was meant for the page beneath.
  goBack();
  expect(alertQueue.alerts).toHaveLength(1);
  await pass(500);
  goBack();
  expect(alertQueue.alerts).toHaveLength(isClosed ? 0 : 1);
  await pass(500);
});

// The first alert could be closed by the back button and has been open for longer. The press must
// still go to the second, which has no way out, so both stay.
test("the back button is for the alert on top, whichever was read first", async () => {
  render(<AlertHost />);
  act(() => showAlert("Your bet was accepted"));
  await pass(300);
  act(() => showAlert("Stay?", { hideDefaultAction: true }));
  await pass(1000);
  fireEvent.keyDown(window, { key: "Escape" });
  expect(alertQueue.alerts).toHaveLength(2);
});

test("the back button says no to a question", async () => {
  render(<AlertHost />);
  const answers = [
    { label: "Yes", style: "ok", isYes: true },
    { label: "No", style: "cancel" },
  ] as const;
  let answer: Promise<boolean> | undefined;
  // The braces keep the promise from `act`, which would take it for work to wait for, although the
  // answer only comes with the key press below.
  act(() => {
    answer = showAppAlertDialog("Sure?", { answers });
  });
  await pass(500);
  fireEvent.keyDown(window, { key: "Escape" });
  expect(await answer).toBe(false);
  await pass(500);
});

test("the back button answers no alert, and closes nothing beneath it", async () => {
  const onClose = vi.fn();
  const view = render(
    <>
      <DrawerFrame isOpen onClose={onClose}>
        {null}
      </DrawerFrame>
      <AlertHost />
    </>,
  );
  // No time passes before the key press, so the alert can't be answered yet. It must swallow the
  // press all the same, or the drawer would close unseen.
  act(() => showAlert("Log out?", { lastAction: { label: "Stay", style: "ok" } }));
  fireEvent.keyDown(window, { key: "Escape" });
  expect(onClose).not.toHaveBeenCalled();
  fireEvent.click(view.getByText("Stay"));
  // The alert is still fading out here, but has given the back button up already, so the drawer
  // gets this press.
  fireEvent.keyDown(window, { key: "Escape" });
  expect(onClose).toHaveBeenCalledOnce();
  await pass(500);
});
