/*
 * Plays through a phone that fills up and gets room again. The `Map` outlives each `Preferences`
 * from `startApp`, so a new instance shows what was really stored, as after a restart.
 */
import { expect, test } from "vitest";
import { Preferences } from "./Preferences";

const stored = new Map<string, string>();
let isFull = false;

const startApp = () =>
  new Preferences({
    getString: (key) => stored.get(key),
    set(key, value) {
      if (isFull) throw new Error("No space left");
      stored.set(key, value);
    },
    // A full phone keeps the value without throwing; `change` notices by reading it back.
    remove: (key) => !isFull && stored.delete(key),
  });

test("what a full phone can't store is kept until the app ends, and stored once there's room", () => {
  const preferences = startApp();
  const read = (from = preferences) => [
    from.read("odds", 0),
    from.readObject("stakes"),
    from.has("avatar"),
  ];
  expect(preferences.save("odds", 1)).toBe(true);
  preferences.save("avatar", "fox");

  isFull = true;
  expect(preferences.save("odds", 2)).toBe(false);
  preferences.saveObject("stakes", { EUR: 5 });
  preferences.remove("avatar");
  expect(read()).toEqual([2, { EUR: 5 }, false]);
  expect(read(startApp())).toEqual([1, {}, true]);

  isFull = false;
  // Saving one key also retries the others: `stakes` is written now, and `avatar` removed.
  expect(preferences.save("odds", 3)).toBe(true);
  preferences.save("theme", "dark");
  expect(read()).toEqual([3, { EUR: 5 }, false]);
  expect(read(startApp())).toEqual(read());
});
