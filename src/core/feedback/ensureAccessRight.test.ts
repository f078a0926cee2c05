/*
 * Checks that a usable status, before or after asking, is enough for true, and that a refusal
 * leaves one alert open.
 */
import { afterEach, expect, test, vi } from "vitest";
import * as rights from "@/core/platform/accessRights";
import { alertQueue } from "./AlertQueue";
import { ensureAccessRight } from "./ensureAccessRight";

afterEach(() => void vi.restoreAllMocks());

// In the first row "limited" is already enough, so the "denied" that a request would bring has no
// effect.
test.each([
  ["limited", "denied", true],
  ["denied", "granted", true],
  ["denied", "denied", false],
] as const)("a right that is %s, then %s when asked for: %j", async (before, answer, isAllowed) => {
  vi.spyOn(rights, "accessRightStatus").mockResolvedValue(before);
  vi.spyOn(rights, "requestAccessRight").mockResolvedValue(answer);
  expect(await ensureAccessRight("camera")).toBe(isAllowed);
  expect(alertQueue.alerts).toHaveLength(isAllowed ? 0 : 1);
});
