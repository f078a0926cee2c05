/*
 * Checks both ways out of loadFontsInTime: its 1000 ms timer if loading never settles, and its
 * `catch` if loading fails.
 */
import { expect, test, vi } from "vitest";
import { loadFontsInTime } from "./loadFontsInTime";

test("fonts that load late, or fail to, don't keep the player waiting", async () => {
  const isOver = loadFontsInTime(() => new Promise(() => undefined));
  await vi.advanceTimersByTimeAsync(1000);
  expect(await isOver).toBeUndefined();

  expect(await loadFontsInTime(() => Promise.reject(new Error("offline")))).toBeUndefined();
});
