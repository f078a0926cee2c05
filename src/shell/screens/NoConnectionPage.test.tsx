/*
 * Feeds connectivity checks by hand into a real watcher and counts how often the navigator is
 * reset to the loading page.
 */
import { act } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { reconnects } from "@/core/http/reconnects";
import { navigator } from "@/core/navigation/openPage";
import { ConnectivityWatcher } from "@/features/auth/ConnectivityWatcher";
import { renderWith } from "~tests/renderWith";
import { NoConnectionPage } from "./NoConnectionPage";

test("start-up retries as soon as the phone is back online, or the backend answers", () => {
  const reset = vi.spyOn(navigator, "reset").mockReturnValue();
  // Replaced by the watcher's own callback once it starts.
  let check = (_isReachable: boolean) => {};
  const watch = (onCheck: typeof check) => {
    check = onCheck;
    return () => {};
  };
  const watcher = new ConnectivityWatcher(watch, () => {});
  watcher.start();
  renderWith([watcher], <NoConnectionPage />);
  act(() => check(true));
  act(() => check(false));
  // Neither staying online nor going offline restarts anything; the change from offline to online
  // does.
  expect(reset).not.toHaveBeenCalled();
  act(() => check(true));
  expect(reset).toHaveBeenCalledExactlyOnceWith({
    index: 0,
    routes: [{ name: "page", params: { name: "LoadPage" } }],
  });
  // Restarts although the watcher has been online since the last check, so this signal works on
  // its own.
  act(() => reconnects.add());
  expect(reset).toHaveBeenCalledTimes(2);
  watcher.dispose();
  vi.restoreAllMocks();
});
