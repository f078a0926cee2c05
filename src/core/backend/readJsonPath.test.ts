/*
 * Checks which values a path through an answer's data reaches, and that the wanted kind also sets
 * the result's static type.
 */
import { expect, expectTypeOf, test } from "vitest";
import type { JsonMap } from "./protocol";
import { readJsonPath } from "./readJsonPath";

const data = JSON.parse('{"details":{"list":[1],"7":{"name":"A"},"count":0},"subid":"5"}');

test("a value is read only where each step is a map and its kind is the wanted one", () => {
  const details = readJsonPath({ data }, ["details"], "map");
  expectTypeOf(details).toEqualTypeOf<JsonMap | undefined>();
  expect(details).toBe(data.details);
  expect(readJsonPath({ data }, ["details", 7, "name"], "text")).toBe("A");
  // 0 is a value like others, so it mustn't be taken for a missing one.
  expect(readJsonPath({ data }, ["details", "count"], "number")).toBe(0);
  expect(readJsonPath({ data }, [], "any")).toBe(data);
  expect(readJsonPath({ data }, ["details", "list"], "map")).toBeUndefined();
  expect(readJsonPath({ data }, ["details", "list", 0], "any")).toBeUndefined();
  expect(readJsonPath({ data }, ["subid", "length"], "any")).toBeUndefined();
  // Every object inherits `constructor`, so this holds because the reader accepts own keys only.
  expect(readJsonPath({ data }, ["constructor"], "any")).toBeUndefined();
});
