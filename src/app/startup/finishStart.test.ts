import { afterEach, expect, test, vi } from "vitest";
import type { CaptchaGate } from "@/core/backend/captcha/CaptchaGate";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { toastQueue } from "@/core/feedback/ToastQueue";
import * as connectivity from "@/core/platform/connectivity";
import * as visibility from "@/core/platform/watchAppVisibility";
import type { AppUpdateChecker } from "@/features/app_update/AppUpdateChecker";
import { finishStart } from "./finishStart";
import type { StartOutcome, StartSequence } from "./StartSequence";

afterEach(() => void vi.restoreAllMocks());

const checkAppUpdate = vi.fn(async () => "notNeedUpdate" as const);

const finish = (run: () => Promise<StartOutcome>) =>
  finishStart(
    { run } as unknown as StartSequence,
    { resetAfterStartupFailure() {} } as CaptchaGate,
    { checkAppUpdate } as unknown as AppUpdateChecker,
  );

test("while the backend refuses connections, nobody wonders why nothing new comes", async () => {
  let connect = (_outcome: StartOutcome) => {};
  finish(
    () =>
      new Promise((resolve) => {
        connect = resolve;
      }),
  );
  const titles = () => toastQueue.toasts.map(({ title }) => title);
  await vi.advanceTimersByTimeAsync(4000);
  expect(titles()).toEqual([]);
  await vi.advanceTimersByTimeAsync(1000);
  expect(titles()).toEqual(["SOCKET_RECONNECT.TITLE"]);
  connect("ready");
});

test("however often players come back to a closed site, they are led on once when it's open", async () => {
  setSiteConfigJson({ maintenance_mode: { android: { enabled: true } } });
  vi.spyOn(connectivity, "watchConnectivity").mockImplementation((onCheck) => {
    onCheck(true);
    return () => undefined;
  });
  const watch = vi.spyOn(visibility, "watchAppVisibility").mockReturnValue(() => undefined);
  const run = vi.fn(async (): Promise<StartOutcome> => "maintenance");
  checkAppUpdate.mockClear();
  finish(run);
  await vi.advanceTimersByTimeAsync(0);
  expect(alertQueue.alerts).toHaveLength(1);
  run.mockResolvedValue("ready");
  const [show] = watch.mock.lastCall ?? [];
  for (const isVisible of [true, false, true, false, true]) show?.(isVisible);
  await vi.advanceTimersByTimeAsync(10_000);
  expect([alertQueue.alerts, checkAppUpdate.mock.calls.length]).toEqual([[], 1]);
});
