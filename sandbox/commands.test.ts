/*
 * Collects the command names written in the app's sources by regular expressions, without running
 * the app, and fails with the file and name of each one that a fresh World hasn't registered.
 */
import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { World } from "./World";

const folder = join(import.meta.dirname, "../src");

/** Finds `command: "login"`, `const command = "login"`, and composed names: `get_${product}_limit`. */
const named = /\bcommand(?::| =)\s*(?:"([^"]+)"|`([^`]+)`)/g;

/** Finds functions that build commands from names: `const ask = (command: string) =>`. */
const maker = /\bconst (\w+) = \(command: string/g;

function* commandsOf(code: string) {
  // Each match fills only one of the two groups: a quoted name, or a template with its
  // placeholders still in it.
  for (const [, name, pattern = ""] of code.matchAll(named)) yield name ?? pattern;
  for (const [, make] of code.matchAll(maker)) {
    for (const [, name = ""] of code.matchAll(RegExp(`\\b${make}\\(\\s*"(\\w+)"`, "g"))) yield name;
  }
}

test("the sandbox knows every command that the app sends", () => {
  const known = [...new World().commands.keys()].join("\n");
  // The m flag anchors the pattern to one line of `known`, and each placeholder becomes \w*, so
  // get_${product}_limit counts as known as soon as one command such as get_bet_limit exists.
  const isKnown = (name: string) =>
    RegExp(`^${name.replace(/\$\{[^}]*\}/g, "\\w*")}$`, "m").test(known);
  const files = readdirSync(folder, { recursive: true, encoding: "utf8" });
  const sources = files.filter((file) => /\.tsx?$/.test(file) && !/\.(test|bench)\./.test(file));
  const unknown = sources.flatMap((file) =>
    [...commandsOf(readFileSync(join(folder, file), "utf8"))]
      .filter((name) => !isKnown(name))
      .map((name) => `${file}: ${name}`),
  );
  expect(unknown, "Add them in sandbox/features/.").toEqual([]);
});
