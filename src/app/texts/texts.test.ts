import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import type { Texts } from "@/core/localization/translate";
import { builtInTexts } from "./builtInTexts";

/** What `translate` is called with, and whatever else is written like a text key. */
const textKey = /\btranslate\(\s*"([^"]+)"|"([A-Z][A-Z\d_]+(?:\.[A-Z][A-Z\d_ ]*)+)"/g;

const listTexts = (texts: Texts, path = ""): (readonly [key: string, text: string])[] =>
  Object.entries(texts).flatMap(([segment, value]) =>
    typeof value === "string"
      ? [[path + segment, value] as const]
      : listTexts(value, `${path}${segment}.`),
  );

const argumentsOf = (text: string) => `${text.match(/\{\w+\}/g)?.sort()}`;

const english = new Map(listTexts(builtInTexts.english));

const allKeys = `.${[...english.keys()].join(".\n.")}.`;

/** Some keys are put together of two parts. */
const isKnown = (key: string) => allKeys.includes(`.${key}.`);

test("every text key in the code has an English text", () => {
  const folder = join(import.meta.dirname, "../..");
  const sources = readdirSync(folder, { recursive: true, encoding: "utf8" }).filter(
    (file) => /\.tsx?$/.test(file) && !/\.(test|bench)\./.test(file),
  );
  const missing = sources.flatMap((file) =>
    [...readFileSync(join(folder, file), "utf8").matchAll(textKey)]
      .map(([, called, written]) => called ?? written ?? "")
      .filter((key) => !isKnown(key))
      .map((key) => `${file}: ${key}`),
  );
  expect(missing).toEqual([]);
});

test.each(Object.entries(builtInTexts.others))(
  "%s translates English texts, arguments too",
  async (_, load) => {
    const wrong = listTexts(await load()).filter(([key, text]) => {
      const original = english.get(key);
      return original === undefined || argumentsOf(original) !== argumentsOf(text);
    });
    expect(wrong).toEqual([]);
  },
);
