/*
 * Checks which theme ThemeController starts with and what selecting one changes: its fields, the
 * status bar, the stored code and its listeners. Each case builds a controller through `setUp`,
 * which keeps the preferences in a Map, so no choice carries over from one test to the next.
 */
import { StatusBar } from "react-native";
import { expect, test, vi } from "vitest";
import { Preferences } from "@/core/platform/Preferences";
import { ThemeController } from "./ThemeController";

function setUp(offered: readonly string[], stored?: string) {
  const entries = new Map<string, string>();
  const preferences = new Preferences({
    getString: (key) => entries.get(key),
    set: (key, value) => entries.set(key, value),
    remove: (key) => entries.delete(key),
  });
  if (stored) preferences.save("theme_code", stored);
  const controller = new ThemeController(preferences, offered);
  controller.start();
  return { controller, storedCode: () => preferences.read("theme_code", "none") };
}

// "nope" has no theme, so the controller drops it from the offer. The second case then falls back
// to the first code left, the third to `defaultTheme`.
test.each([
  ["the stored theme", ["nalvori_dark", "nalvori_light"], "nalvori_light", "nalvori_light"],
  ["the first offered one", ["nope", "nalvori_light"], "rivolo_dark", "nalvori_light"],
  ["the default without an offer", ["nope"], "nalvori_light", "rivolo_dark"],
])("starts with %s", (_, offered, stored, expected) => {
  const { controller } = setUp(offered, stored);
  expect(controller.themeCode).toBe(expected);
});

test("a site without themes doesn't cost the player the chosen one", () => {
  expect(setUp([], "nalvori_light").storedCode()).toBe("nalvori_light");
});

test("a selected theme is kept, shown and lets the clock be read", () => {
  const barStyle = vi.spyOn(StatusBar, "setBarStyle");
  const { controller, storedCode } = setUp(["rivolo_dark", "rivolo_light"]);
  const changed = vi.fn();
  // Added after `start()`, which notifies too, so the count below covers only what the test itself
  // does.
  controller.addListener(changed);
  const [, light] = [...controller.availableThemes];

  controller.onThemeSelected(light!);
  expect(controller.themeData).toBe(light!.colors);
  expect(barStyle).toHaveBeenLastCalledWith("dark-content", true);
  expect(storedCode()).toBe("rivolo_light");

  // An unknown code returns before saving and notifying, so the count stays at one.
  controller.applyTheme("unknown");
  expect(controller.themeCode).toBe("rivolo_light");
  expect(changed).toHaveBeenCalledTimes(1);

  controller.applyTheme("rivolo_dark");
  expect(barStyle).toHaveBeenLastCalledWith("light-content", true);
  barStyle.mockRestore();
});
