/*
 * Feeds malformed JSON to the plugin's transform and expects an error that names the file, the
 * line counted from 1 and the column counted from 0.
 */
import { expect, test } from "vitest";
import { transform } from "../../plugins/strictJson";

test.each([
  ["a comma that is missing", '{\n  "a": 1\n  "b": 2\n}\n', "3:2"],
  ["a comma too many", '{\n  "a": [\n    1,\n  ],\n  "b": 2\n}\n', "3:5"],
  ["a text without quotes", '{\n  "a": rivolo,\n  "b": 2\n}\n', "2:7"],
])("%s stops the build, with its place", (_, text, place) => {
  const build = () => transform({}, ".", "texts/en.json", Buffer.from(text), {});
  expect(build).toThrow(`texts/en.json:${place}: `);
});
