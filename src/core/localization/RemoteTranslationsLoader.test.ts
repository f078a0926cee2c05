/*
 * Runs the loader with files in memory, a fake POST request and small bundled texts. The files,
 * the recorded requests and the answer are set anew before each test; a test may then age or
 * corrupt the cache file or change the answer, and calls `read` to see which texts win. A second
 * `read` shows what the background refresh left for the next load.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { parseSiteConfig, setSiteConfig } from "@/core/config/siteConfig";
import type { HttpClient } from "@/core/http/HttpClient";
import { Preferences } from "@/core/platform/Preferences";
import { RemoteTranslationsLoader } from "./RemoteTranslationsLoader";
import { setTexts, translate } from "./translate";

const minute = 60_000;

let files: Map<string, { text: string; time: number }>;
let posted: Parameters<HttpClient["postJson"]>[];
let answer: unknown;
let loader: RemoteTranslationsLoader;

/**
 * With nothing stored, the export keys are the fixed list in exportKeys.
 */
const nothingStored = { getString: () => undefined, set() {}, remove() {} };

/**
 * Writes the German cache file as if that had happened `age` milliseconds ago.
 */
const keep = (text: string, age = 0) =>
  files.set("translations/de.json", { text, time: Date.now() - age });

/** The texts of two keys, after all background requests have finished. */
async function read(language: string) {
  setTexts(...(await loader.load(language)));
  // The loader doesn't await its refresh. This lets it finish, so that a second `read` finds the
  // new file; the texts set above remain those of this load.
  await vi.advanceTimersByTimeAsync(0);
  return [translate("A.ONE"), translate("A.TWO")];
}

beforeEach(() => {
  files = new Map();
  posted = [];
  // There is no text for TWO, so that key falls back to English even after a refresh.
  answer = { A: { ONE: "neu" } };
  const translation_tool = { url: { android: "https://texts.test" }, access_token: "token" };
  setSiteConfig(parseSiteConfig({ partner: { id: 4 }, translation_tool }));
  loader = new RemoteTranslationsLoader({
    builtIn: {
      english: { A: { ONE: "one", TWO: "two" } },
      others: { de: async () => ({ A: { ONE: "eins" } }) },
    },
    files: {
      read: async (path) => files.get(path)?.text,
      write: async (path, text) => void files.set(path, { text, time: Date.now() }),
      readWriteTime: async (path) => files.get(path)?.time,
      delete: async (path) => void files.delete(path),
    },
    httpPostJson: async (...call) => {
      posted.push(call);
      if (answer instanceof Error) throw answer;
      return { status: 200, data: answer, url: "" };
    },
    preferences: new Preferences(nothingStored),
  });
});

test("the first start uses the bundled texts, the next one those fetched in the background", async () => {
  expect(await read("de_DE")).toEqual(["eins", "two"]);
  expect(await read("de_DE")).toEqual(["neu", "two"]);
  expect(posted).toHaveLength(1);
});

test("sends the missing keys to the translation service", async () => {
  // Months count from zero, so 2 is March.
  vi.setSystemTime(new Date(2026, 2, 7, 9, 5, 0));
  await read("en_CA");
  const [url, body, options] = posted[0]!;
  expect(url).toBe("https://texts.test/api/private/v1/en-ca/export/projects/token/partners/4");
  expect(options?.headers?.Referer).toBe("nalvori_android_rivolo");
  const keys = expect.arrayContaining(["Choose or enter deposit amount", "Mega"]);
  expect(body).toEqual({
    related_projects: [
      { project: 8, keys },
      { project: 6, keys },
    ],
    last_export_date: "2026-03-07 09:05:00",
  });
});

// Only an age above 30 minutes counts as old: exactly 1,800,000 ms sends no request, one second
// more sends one. The old copy is shown in both cases.
test.each([
  [30 * minute, 0],
  [30 * minute + 1000, 1],
])("a copy that is %i ms old is shown and refreshed %i times", async (age, times) => {
  keep('{"A":{"ONE":"alt"}}', age);
  expect(await read("de_DE")).toEqual(["alt", "two"]);
  expect(posted).toHaveLength(times);
});

test.each(['{"A":', "[]", "{}", '{"A":{"ONE":1}}', "null"])(
  "a cache file that contains %s is replaced",
  async (text) => {
    // The file is written with age 0. If the loader didn't delete it, it would count as fresh and
    // no request would replace it.
    keep(text);
    expect(await read("de_DE")).toEqual(["eins", "two"]);
    expect(await read("de_DE")).toEqual(["neu", "two"]);
  },
);

test.each([{}, [], "<html>", undefined, { A: [1, null] }, new Error("no network")])(
  "the answer %j leaves the cache unchanged",
  async (useless) => {
    // Old enough for the first read to send a request; the second read shows that the file stayed
    // as it was.
    keep('{"A":{"ONE":"alt"}}', 31 * minute);
    answer = useless;
    await read("de_DE");
    expect(await read("de_DE")).toEqual(["alt", "two"]);
  },
);
