/*
 * Follows one notice through a long series of connection changes, with a fake clock, a fake socket
 * and a hand-driven online check. The steps build on each other, so their order matters: each
 * starts from the state that the last one left. Titles are read as headings, and an empty list
 * means that the app isn't covered.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { expect, onTestFinished, test, vi } from "vitest";
import { showAlert } from "@/core/feedback/showAlert";
import { watchBackButton } from "@/core/platform/watchBackButton";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { ConnectivityWatcher } from "@/features/auth/ConnectivityWatcher";
import { renderWith } from "~tests/renderWith";
import { ConnectionNotice } from "./ConnectionNotice";

class Socket extends ChangeNotifier {
  isConnected = true;
  isRenewing = false;

  change(isConnected: boolean) {
    this.isConnected = isConnected;
    this.notify();
  }
}

test("only a long disconnect covers the app, and says what is missing", async () => {
  // Replaced by the watcher's own callback once it starts, so that the test can report the phone
  // as online or offline.
  let report = (_isReachable: boolean) => {};
  const watch = (onCheck: typeof report) => {
    report = onCheck;
    return () => {};
  };
  const watcher = new ConnectivityWatcher(watch, () => {});
  watcher.start();
  const socket = new Socket();
  renderWith([watcher], <ConnectionNotice socket={socket}>The app</ConnectionNotice>);
  const change = (isOnline: boolean, isConnected: boolean) =>
    act(async () => {
      report(isOnline);
      socket.change(isConnected);
    });
  const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
  const closePage = vi.fn();
  // Subscribed before the notice, as an open page would be, to show that the notice takes the back
  // button from it.
  onTestFinished(watchBackButton(closePage));
  const titles = () => screen.queryAllByRole("heading").map((title) => title.textContent);

  // Each wait of 900 ms is short of the 1000 ms delay, and the connection between them stops the
  // timer.
  await change(true, false);
  await pass(900);
  await change(true, true);
  await pass(900);
  expect(titles()).toEqual([]);

  // Phones may report no internet although the backend can be reached.
  await change(false, true);
  await pass(2000);
  expect(titles()).toEqual([]);

  await change(false, false);
  await pass(2000);
  expect(titles()).toEqual(["NETWORK_ERROR_PAGE.TITLE"]);
  fireEvent.keyDown(window, { key: "Escape" });
  expect(closePage).not.toHaveBeenCalled();
  // The socket stays disconnected, so the notice remains and only its title changes.
  await change(true, false);
  await pass(2000);
  expect(titles()).toEqual(["SOCKET_RECONNECT.TITLE"]);
  expect(screen.getByText("The app").inert).toBe(true);
  await change(true, true);
  await pass(2000);
  expect(titles()).toEqual([]);

  // On iPhones, the notice would cover an open alert, such as that of a closed site.
  let closeAlert = showAlert("Closed for now");
  await change(true, false);
  await pass(2000);
  expect(titles()).toEqual([]);
  // The disconnect has been long for a while, so the notice appears as soon as the alert is gone,
  // without another delay.
  await act(async () => closeAlert());
  expect(titles()).toEqual(["SOCKET_RECONNECT.TITLE"]);
  // The other way round, an alert that opens later doesn't remove a notice that is already there.
  await act(async () => {
    closeAlert = showAlert("Closed for now");
  });
  expect(titles()).toEqual(["SOCKET_RECONNECT.TITLE"]);
  await act(async () => closeAlert());
  await change(true, true);
  await pass(2000);

  // A renewal has 6000 ms: nothing shows after 5000, and the notice is there after 7000.
  socket.isRenewing = true;
  await change(true, false);
  await pass(5000);
  expect(titles()).toEqual([]);
  await pass(2000);
  expect(titles()).toEqual(["SOCKET_RECONNECT.TITLE"]);
});
