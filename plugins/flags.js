const { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } = require("node:fs");
const { dirname, join } = require("node:path");
const { icons } = require("@iconify-json/circle-flags/icons.json");
const flagNames = require("../src/ui_kit/flags/flagNames.json");

const named = new Set(Object.values(flagNames));
const countries = new Intl.DisplayNames("en", { type: "region", fallback: "none" });

/** Of islands that no list of countries holds. */
const unused = /^(?:ac|cp|cq|dg|ea|fx|ta)$/;

const isCountry = (code) =>
  /^[a-z]{2}$/.test(code) && !unused.test(code) && countries.of(code.toUpperCase()) !== undefined;

/** The package cuts each drawing to a disc, which the app does by itself. */
const disc = /^<mask.*?<\/mask><g mask="[^"]*">(.*)<\/g>$/s;

/** What the app imports, and what it gets: of 700 drawings those that it can show. */
exports.flagsPackage = "@iconify-json/circle-flags/icons.json";
exports.flagsFile = join(__dirname, "../build/flags.json");

exports.writeFlags = () => {
  const kept = Object.entries(icons)
    .filter(([code]) => named.has(code) || isCountry(code))
    .map(([code, { body }]) => [code, { body: body.replace(disc, "$1") }]);
  const text = JSON.stringify({ icons: Object.fromEntries(kept) });
  const { flagsFile } = exports;
  if (existsSync(flagsFile) && readFileSync(flagsFile, "utf8") === text) return;
  // Another build may be reading it.
  const draft = `${flagsFile}.${process.pid}`;
  mkdirSync(dirname(flagsFile), { recursive: true });
  writeFileSync(draft, text);
  renameSync(draft, flagsFile);
};
