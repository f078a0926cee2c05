/*
 * Feeds the watcher one check after another through the captured callback, and counts the
 * reconnects.
 */
import { expect, test, vi } from "vitest";
import { ConnectivityWatcher } from "./ConnectivityWatcher";

test("reconnects when the internet is back, and at no other time", () => {
  let check: (isReachable: boolean) => void = () => undefined;
  const stop = vi.fn();
  const reconnect = vi.fn();
  const watcher = new ConnectivityWatcher((onCheck) => {
    check = onCheck;
    return stop;
  }, reconnect);
  watcher.start();
  expect([watcher.isOnline, watcher.hasChecked]).toEqual([true, false]);
  for (const isReachable of [true, true, false, false]) check(isReachable);
  expect([watcher.isOnline, reconnect.mock.calls.length]).toEqual([false, 0]);
  // Only the first of these follows an outage. The second finds `isOnline` already true, so the
  // count stays at 1.
  for (const isReachable of [true, true]) check(isReachable);
  expect([watcher.isOnline, reconnect.mock.calls.length]).toEqual([true, 1]);
  watcher.dispose();
  expect(stop).toHaveBeenCalled();
});
