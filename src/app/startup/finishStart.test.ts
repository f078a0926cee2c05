/*
 * Checks how finishStart keeps trying to start in the background: when it tells players that the
 * connection is slow, what ends its wait before the next try, and that an obstacle leads on only
 * once. A stubbed `run` supplies the outcomes in place of a real StartSequence, and time is moved
 * by hand past the 5000 ms notice delay and the 3000 ms pause. Toasts and alerts are read from
 * their shared queues.
 */
import { afterEach, expect, test, vi } from "vitest";
import type { CorvexSocket } from "@/core/backend/CorvexSocket";
import type { CaptchaGate } from "@/core/backend/captcha/CaptchaGate";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { toastQueue } from "@/core/feedback/ToastQueue";
import * as connectivity from "@/core/platform/connectivity";
import * as visibility from "@/core/platform/watchAppVisibility";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { AppUpdateChecker } from "@/features/app_update/AppUpdateChecker";
import { finishStart } from "./finishStart";
import type { StartOutcome, StartSequence } from "./StartSequence";

afterEach(() => void vi.restoreAllMocks());

/**
 * With "notNeedUpdate", leadToUpdate opens nothing, so the calls simply count the starts that
 * ended in "ready".
 */
const checkAppUpdate = vi.fn(async () => "notNeedUpdate" as const);

class Socket extends ChangeNotifier {
  session?: object;
}

const finish = (run: () => Promise<StartOutcome>, session?: object) =>
  finishStart(
    { run } as unknown as StartSequence,
    Object.assign(new Socket(), { session }) as unknown as CorvexSocket,
    { resetAfterStartupFailure() {} } as CaptchaGate,
    { checkAppUpdate } as unknown as AppUpdateChecker,
  );

test.each([
  ["the backend refuses connections", undefined, ["SOCKET_RECONNECT.TITLE"]],
  ["only another service is silent", {}, []],
])("while %s, players read what is true", async (_what, session, told) => {
  // Resolved by hand, so that `run` is still pending when the notice delay ends.
  let connect = (_outcome: StartOutcome) => {};
  finish(
    () =>
      new Promise((resolve) => {
        connect = resolve;
      }),
    session,
  );
  const titles = () => toastQueue.toasts.map(({ title }) => title);
  await vi.advanceTimersByTimeAsync(4000);
  expect(titles()).toEqual([]);
  // Now 5000 ms have passed in total, and the notice is due, but only where there's no session.
  await vi.advanceTimersByTimeAsync(1000);
  expect(titles()).toEqual(told);
  connect("ready");
});

test("a session ends the wait for a connection, whatever the phone says of the internet", async () => {
  // Never reports a network, so only the session can win the race after the pause.
  vi.spyOn(connectivity, "watchConnectivity").mockReturnValue(() => undefined);
  const run = vi.fn(async (): Promise<StartOutcome> => "ready").mockResolvedValueOnce("last run");
  finish(run, {});
  await vi.advanceTimersByTimeAsync(3000);
  expect(run).toHaveBeenCalledTimes(2);
});

test("however often players come back to a closed site, they are led on once when it's open", async () => {
  setSiteConfigJson({ maintenance_mode: { android: { enabled: true } } });
  vi.spyOn(connectivity, "watchConnectivity").mockImplementation((onCheck) => {
    // Calls back before the stop function is returned, which is why waitForNetwork stops watching
    // in a microtask.
    onCheck(true);
    return () => undefined;
  });
  const watch = vi.spyOn(visibility, "watchAppVisibility").mockReturnValue(() => undefined);
  const run = vi.fn(async (): Promise<StartOutcome> => "maintenance");
  // The mock is shared, and the test above also ends in "ready".
  checkAppUpdate.mockClear();
  finish(run);
  await vi.advanceTimersByTimeAsync(0);
  expect(alertQueue.alerts).toHaveLength(1);
  run.mockResolvedValue("ready");
  const [show] = watch.mock.lastCall ?? [];
  for (const isVisible of [true, false, true, false, true]) show?.(isVisible);
  // Well past the 3000 ms pause, so a second start would show in the count.
  await vi.advanceTimersByTimeAsync(10_000);
  expect([alertQueue.alerts, checkAppUpdate.mock.calls.length]).toEqual([[], 1]);
});
