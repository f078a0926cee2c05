import { afterEach, expect, test, vi } from "vitest";
import { pruneNullParams } from "@/core/backend/pruneNullParams";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { FakePlayer } from "~tests/FakePlayer";
import { fetchFrom } from "../../../../sandbox/fetchFrom";
import { World } from "../../../../sandbox/World";
import { SessionLimitController } from "./SessionLimitController";

afterEach(() => {
  vi.unstubAllGlobals();
  vi.unstubAllEnvs();
});

test("some brands have one limit at a time, and ask another company what is left of it", async () => {
  setCurrentFlavor("torbelan_de");
  setSiteConfigJson({
    options: {
      user_profile_settings: { limits: { values: { single_period_selection: { enabled: true } } } },
    },
  });
  const world = new World();
  vi.stubGlobal("fetch", fetchFrom(world));
  vi.stubEnv("EXPO_PUBLIC_PLAYER_ACTIVITY_URL", "https://activity.test");
  setCurrentUserId("3001");
  const backend = new FakeBackend();
  const controller = new SessionLimitController(
    backend,
    new FakePlayer(),
    new FakePhone().preferences,
  );
  const load = async () => {
    controller.timeLeft.load();
    await vi.advanceTimersByTimeAsync(100);
    return controller.timeLeft.value;
  };
  expect(await load()).toEqual({ daily: 60, weekly: 300, monthly: 1200 });
  world.faults.add({ kind: "refuse", path: "/RGS/GetPlayerActivity" });
  expect(await load()).toEqual({});

  controller.setSessionLimits({ weekly: 600 });
  const params = { daily_duration: null, weekly_duration: 600, monthly_duration: null };
  expect(backend.takeSent().map(pruneNullParams)).toMatchObject([{ params }]);
  controller.dispose();
});

test("more time is told with when it counts, also after a new start", () => {
  setCurrentUserId("7");
  const { preferences } = new FakePhone();
  const open = (DailyDuration: number) => {
    const backend = new FakeBackend();
    const controller = new SessionLimitController(backend, new FakePlayer(), preferences);
    controller.limits.load();
    const details = { DailyDuration, WeeklyDuration: 0, MonthlyDuration: 0 };
    backend.answer("USER_GET_SESSION_LIMITS", { details });
    return { backend, controller };
  };
  const first = open(120);
  first.controller.setSessionLimits({ daily: 300, weekly: 600, monthly: 0 });
  first.backend.answer("USER_SET_SESSION_LIMITS");
  expect(alertQueue.alerts.at(-1)?.subtitle).toMatch(/SUCCESS_DIALOG.HIGHER$/);
  first.controller.dispose();

  const { controller } = open(120);
  expect(controller.findHigher("daily")?.amount?.toNumber()).toBe(300);
  expect(controller.findHigher("weekly")).toBeUndefined();
  controller.dispose();
});
