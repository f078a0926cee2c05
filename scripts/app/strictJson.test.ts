import { expect, test } from "vitest";
import { transform } from "../../plugins/strictJson";

test("a comma that is missing stops the build, with its place", () => {
  const text = Buffer.from('{\n  "a": 1\n  "b": 2\n}');
  expect(() => transform({}, ".", "texts/en.json", text, {})).toThrow("texts/en.json:3:3: ");
});
