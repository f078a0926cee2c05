import { act, renderHook } from "@testing-library/react";
import { expect, test } from "vitest";
import { useAreNotificationsAllowed } from "./useAreNotificationsAllowed";

test("no page warns of silent notifications before it's known whether they are", async () => {
  const { result } = renderHook(useAreNotificationsAllowed);
  expect(result.current).toBeUndefined();
  await act(async () => {});
  expect(result.current).toBe(false);
});
