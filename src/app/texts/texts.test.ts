import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import type { Texts } from "@/core/localization/translate";
import { builtInTexts } from "./builtInTexts";
import namesInAllLanguages from "./namesInAllLanguages.json";

/** The keys given to `translate`, and all other strings that look like a text key. */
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

/**
 * Whether there is a text with this key. Also true for a part of a key, since the code puts some keys
 * together from two parts.
 */
const isKnown = (key: string) => allKeys.includes(`.${key}.`);

const names = new Set(["", ...namesInAllLanguages]);

/**
 * Texts that aren't translated: each language is listed by its own name for itself, and developers'
 * tools are in English.
 */
const untranslatedKey = /^(?:SETTINGS\.LANGUAGE|DEVELOPER)\./;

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
  "%s has every English text, arguments too; only names may be left out",
  async (_, load) => {
    const texts = listTexts(await load());
    const wrong = texts.filter(([key, text]) => {
      const original = english.get(key);
      return original === undefined || argumentsOf(original) !== argumentsOf(text);
    });
    const translated = new Map(texts);
    const missing = [...english].filter(([key, text]) =>
      translated.has(key)
        ? // A sentence that is still in English isn't translated either.
          text.endsWith(".") && translated.get(key) === text
        : !names.has(text) && !untranslatedKey.test(key),
    );
    expect(
      [wrong, missing],
      "Translate these. A name that is the same in every language joins namesInAllLanguages.json.",
    ).toEqual([[], []]);
  },
);
