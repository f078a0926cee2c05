/*
 * Checks how icon lookups are batched, cached and dropped, against a fake CMS that records the ids
 * of each request in `asked` and has no icon for game 7. Time moves only when a test advances it.
 */
import { beforeEach, expect, test, vi } from "vitest";
import type { HttpQuery } from "@/core/http/HttpClient";
import { setCurrentLanguageKey } from "@/core/localization/currentLanguageKey";
import { CmsGameIconCache } from "./CmsGameIconCache";

let asked: string[][];
let cache: CmsGameIconCache;

beforeEach(() => {
  asked = [];
  cache = new CmsGameIconCache({
    async fetchCmsJson(_url: string, { ids }: HttpQuery = {}) {
      const wanted = String(ids).split(",");
      asked.push(wanted);
      return wanted
        .filter((id) => id !== "7")
        .map((id) => ({ id, src: { icon: `//m.test/${id}` } }));
    },
  });
});

async function lookUp(...ids: string[]) {
  // The lookups start together and are awaited only after the clock has moved: their batch isn't
  // sent before 20 ms have passed.
  const icons = Promise.all(ids.map((id) => cache.lookup(id)));
  await vi.advanceTimersByTimeAsync(20);
  return icons;
}

test("batches lookups, at most a hundred per request", async () => {
  // The second "12" shares the pending lookup of the first, so 251 lookups ask for 250 ids.
  const icons = await lookUp(...Array.from({ length: 250 }, (_, index) => `${index + 1}`), "12");
  expect(asked.map(({ length }) => length)).toEqual([100, 100, 50]);
  expect([icons[11], icons[6], icons.at(-1)]).toEqual([
    "https://m.test/12",
    undefined,
    "https://m.test/12",
  ]);
});

test("sends no request for an invalid id", async () => {
  expect(await lookUp("012", "0", "-3", "12a", "")).toEqual(Array(5).fill(undefined));
  expect(asked).toEqual([]);
});

test("caches icons for ten minutes and missing ones for 30 s, for one language only", async () => {
  await lookUp("5", "7");
  await vi.advanceTimersByTimeAsync(31_000);
  await lookUp("5", "7");
  // 31 s + 570 s = 601 s, just past the ten minutes of game 5.
  await vi.advanceTimersByTimeAsync(570_000);
  await lookUp("5");
  expect(asked).toEqual([["5", "7"], ["7"], ["5"]]);

  const late = cache.lookup("9");
  // The language changes while the batch is still gathering, so its lookup ends without an icon.
  setCurrentLanguageKey("de_DE");
  await vi.advanceTimersByTimeAsync(20);
  expect(await late).toBeUndefined();
  expect(await lookUp("9")).toEqual(["https://m.test/9"]);
});
