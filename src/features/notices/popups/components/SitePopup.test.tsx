/*
 * Mounts the real `AlertHost`, opens popups and alerts through the functions that features call,
 * and leaves them by click or Escape. Checks which callbacks run and that the dialog is gone
 * afterwards.
 */
import { act, fireEvent, render } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { showAlert } from "@/core/feedback/showAlert";
import { showMainNavigatorPopup } from "@/core/feedback/showMainNavigatorPopup";
import { AlertHost } from "@/shell/AlertHost";
import { watchPages } from "~tests/watchPages";

/**
 * Needs fake timers. The async variant also lets promises settle between timers, and `act` applies
 * the React updates that follow.
 */
const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));

test("a popup closes as seen, whether by its picture, its button or the way back", async () => {
  const { opened } = watchPages();
  const view = render(<AlertHost />);
  const closings = [
    () => fireEvent.click(view.getByRole("button", { name: "Cup" })),
    () => fireEvent.click(view.getByText("MESSAGES.DIALOG_ALERT_BUTTON")),
    () => fireEvent.keyDown(window, { key: "Escape" }),
  ];
  // All rounds share one host, so each popup must be gone before the next one opens.
  for (const close of closings) {
    const onClosed = vi.fn();
    const text = '<img src="https://cms.test/cup.webp">';
    act(() => void showMainNavigatorPopup({ title: "Cup", text, link: "/results/", onClosed }));
    await pass(1000);
    close();
    await pass(1000);
    expect(onClosed).toHaveBeenCalledOnce();
    expect(view.queryByRole("dialog")).toBeNull();
  }
  // Three closings but one page: only a tap on the picture follows the link.
  expect(opened.map(({ name }) => name)).toEqual(["ResultsMatchesPage"]);
});

test("an alert can only be left where that is an answer", async () => {
  const view = render(<AlertHost />);
  const onLeft = vi.fn();
  act(() => showAlert("Log out?"));
  fireEvent.keyDown(window, { key: "Escape" });
  // Fails if Escape has closed the alert, since `getByText` throws when nothing matches.
  fireEvent.click(view.getByText("OK"));
  await pass(1000);
  act(() => showAlert("Do you like the app?", { onLeft }));
  fireEvent.keyDown(window, { key: "Escape" });
  await pass(1000);
  expect(onLeft).toHaveBeenCalledOnce();
  expect(view.queryByRole("alertdialog")).toBeNull();
});
