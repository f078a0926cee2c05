import { cleanup } from "@testing-library/react";
import { afterAll, afterEach, beforeEach, expect, vi } from "vitest";
import { openHandles } from "./openHandles";
import { collectErrors, takeErrors } from "./reportedErrors";
import { resetValues } from "./resetValues";

// Every test has a fake clock, and must leave no timer, no subscription and no unexpected error.

beforeEach(() => {
  vi.useFakeTimers({ now: new Date("2026-03-14T18:00:00Z") });
  collectErrors();
});

afterEach(({ task }) => {
  cleanup();
  const timers = vi.getTimerCount();
  const leftovers = [...openHandles.takeLeftovers(), ...(timers ? [`${timers} × timer`] : [])];
  vi.useRealTimers();
  resetValues();
  // A failed test may have stopped before its clean-up.
  if (task.result?.state !== "fail") expect(leftovers, "left running").toEqual([]);
  expect(takeErrors(), "reported errors").toEqual([]);
});

// Files share their modules and their process: a module that is still loading when its file ends would
// be broken for all others, and a time zone or a mocked `fetch` would stay.
afterAll(async () => {
  vi.unstubAllEnvs();
  vi.unstubAllGlobals();
  await vi.dynamicImportSettled();
});
