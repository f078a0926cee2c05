/*
 * Checks that the hook stays undefined while the synchronous read has no answer, and takes over
 * the asynchronous one once it arrives.
 */
import { act, renderHook } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import * as permission from "@/core/platform/notificationPermission";
import { useAreNotificationsAllowed } from "./useAreNotificationsAllowed";

test("no page warns of silent notifications before it's known whether they are", async () => {
  vi.spyOn(permission, "readNotificationsAllowed").mockReturnValue(undefined);
  const { result } = renderHook(useAreNotificationsAllowed);
  expect(result.current).toBeUndefined();
  // Lets the pending promise settle and its state update render.
  await act(async () => {});
  expect(result.current).toBe(false);
});
