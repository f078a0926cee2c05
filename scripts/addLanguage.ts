/*
 * Merges the English texts from all over src into one new JSON file, named after the language
 * given on the command line.
 */
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { mergeTexts } from "../src/core/localization/mergeTexts";

/** Collects all English texts in one file, for a translator. */
function addLanguage(code?: string) {
  if (!code) throw new Error("Name the language by its code, such as da.");
  const files = readdirSync("src", { recursive: true, encoding: "utf8" });
  // Accepts both separators, since paths have backslashes on Windows.
  const english = files
    .filter((file) => /[\\/]texts[\\/]en\.json$/.test(file))
    .map((file) => JSON.parse(readFileSync(join("src", file), "utf8")));
  const folder = "assets/translations";
  mkdirSync(folder, { recursive: true });
  const path = `${folder}/${code}.json`;
  // The flag "wx" makes writing fail if the file exists, so a translation already begun isn't
  // overwritten.
  writeFileSync(path, `${JSON.stringify(mergeTexts(...english), null, 2)}\n`, { flag: "wx" });
  console.log(`Translate ${path}`);
}

addLanguage(process.argv[2]);
