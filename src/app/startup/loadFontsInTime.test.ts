import { loadAsync } from "expo-font";
import { expect, test, vi } from "vitest";
import { loadFontsInTime } from "./loadFontsInTime";

vi.mock("expo-font", () => ({ loadAsync: vi.fn() }));

test("fonts that never come, or can't be had, don't keep the player waiting", async () => {
  const fonts = vi.mocked(loadAsync);
  fonts.mockReturnValueOnce(new Promise(() => undefined));
  const isOver = loadFontsInTime();
  await vi.advanceTimersByTimeAsync(1000);
  expect(await isOver).toBeUndefined();

  fonts.mockRejectedValueOnce(new Error("offline"));
  expect(await loadFontsInTime()).toBeUndefined();
});
