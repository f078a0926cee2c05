import { expect, test, vi } from "vitest";
import { loadFontsInTime } from "./loadFontsInTime";

test("fonts that never come, or can't be had, don't keep the player waiting", async () => {
  const isOver = loadFontsInTime(() => new Promise(() => undefined));
  await vi.advanceTimersByTimeAsync(1000);
  expect(await isOver).toBeUndefined();

  expect(await loadFontsInTime(() => Promise.reject(new Error("offline")))).toBeUndefined();
});
