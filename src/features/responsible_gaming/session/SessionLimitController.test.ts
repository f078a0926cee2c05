/*
 * Runs the controller for a brand that gets the remaining time over HTTP, with `fetch` answered by
 * a simulated `World`. It checks the minutes left, what remains of them after a refusal, and the
 * nulls in an order for a single period.
 */
import { afterEach, expect, test, vi } from "vitest";
import { pruneNullParams } from "@/core/backend/pruneNullParams";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { fetchFrom } from "../../../../sandbox/fetchFrom";
import { World } from "../../../../sandbox/World";
import { SessionLimitController } from "./SessionLimitController";

// Stubbed globals and environment variables would otherwise stay in place for later tests.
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
  const controller = new SessionLimitController(backend, new FakePlayer());
  const load = async () => {
    controller.timeLeft.load();
    // The async variant also lets pending promises settle, so the simulated answer has arrived
    // before the value is read.
    await vi.advanceTimersByTimeAsync(100);
    return controller.timeLeft.value;
  };
  expect(await load()).toEqual({ daily: 60, weekly: 300, monthly: 1200 });
  world.faults.add({ kind: "refuse", path: "/RGS/GetPlayerActivity" });
  // A refusal leaves every period unknown; the 60, 300 and 1200 from before must not stay.
  expect(await load()).toEqual({});

  controller.setSessionLimits({ weekly: 600 });
  // Only the weekly limit was given, so the other two are sent as null, which removes them.
  const params = { daily_duration: null, weekly_duration: 600, monthly_duration: null };
  expect(backend.takeSent().map(pruneNullParams)).toMatchObject([{ params }]);
  controller.dispose();
});
