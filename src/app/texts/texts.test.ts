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

const folder = join(import.meta.dirname, "../..");
const files = readdirSync(folder, { recursive: true, encoding: "utf8" });
const read = (file: string) => readFileSync(join(folder, file), "utf8");

test("every text key in the code has an English text", () => {
  const sources = files.filter((file) => /\.tsx?$/.test(file) && !/\.(test|bench)\./.test(file));
  const missing = sources.flatMap((file) =>
    [...read(file).matchAll(textKey)]
      .map(([, called, written]) => called ?? written ?? "")
      .filter((key) => !isKnown(key))
      .map((key) => `${file}: ${key}`),
  );
  expect(missing).toEqual([]);
});

test("no two files have a text for the same key: only one would be shown", () => {
  const keys = files
    .filter((file) => file.endsWith("texts/en.json"))
    .flatMap((file) => listTexts(JSON.parse(read(file))).map(([key]) => key));
  const known = new Set<string>();
  expect(keys.filter((key) => known.size === known.add(key).size)).toEqual([]);
});

test.each(Object.entries(builtInTexts.others))(
  "%s translates English texts, arguments too; only names are left out",
  async (_, load) => {
    const texts = listTexts(await load());
    const wrong = texts.filter(([key, text]) => {
      const original = english.get(key);
      return original === undefined || argumentsOf(original) !== argumentsOf(text);
    });
    const translated = new Map(texts);
    // A sentence that is still in English isn't translated either.
    const missing = [...english].filter(
      ([key, text]) => text.endsWith(".") && (translated.get(key) ?? text) === text,
    );
    expect([wrong, missing]).toEqual([[], []]);
  },
);
