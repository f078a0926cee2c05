/*
 * Runs `readJsonPath` on one parsed answer and on objects with a single member, to pin down which
 * steps a path may take and which conversions each kind allows.
 */
import { expect, expectTypeOf, test } from "vitest";
import type { Json, JsonObject } from "../backend/protocol";
import { readJsonPath } from "./readJsonPath";

const data = JSON.parse('{"details":{"list":[1],"7":{"name":"A"},"count":0},"subid":"5"}');

test("a value is read only if each step is an object and its type is the expected one", () => {
  const details = readJsonPath({ data }, ["details"], "object");
  expectTypeOf(details).toEqualTypeOf<JsonObject | undefined>();
  expect(details).toBe(data.details);
  // The number 7 finds the member "7", since JavaScript turns property keys into texts.
  expect(readJsonPath({ data }, ["details", 7, "name"], "text")).toBe("A");
  expect(readJsonPath({ data }, ["details", "count"], "number")).toBe(0);
  expect(readJsonPath({ data }, [], "any")).toBe(data);
  expect(readJsonPath({ data }, ["details", "list"], "object")).toBeUndefined();
  // The list does have an item 0, but the walk only enters what `isJsonObject` accepts, so a list
  // can only be read whole.
  expect(readJsonPath({ data }, ["details", "list", 0], "any")).toBeUndefined();
  expect(readJsonPath({ data }, ["subid", "length"], "any")).toBeUndefined();
  // Every object inherits `constructor`; `Object.hasOwn` keeps such members out.
  expect(readJsonPath({ data }, ["constructor"], "any")).toBeUndefined();
});

test("booleans may come as 0 and 1, and both they and numbers as text, if that holds nothing else", () => {
  const read = (value: Json, kind: "boolean" | "number" | "text") =>
    readJsonPath({ data: { value } }, ["value"], kind);
  const flags = [1, 0, "1", "0", 2, "yes", ""].map((value) => read(value, "boolean"));
  expect(flags).toEqual([true, false, true, false, undefined, undefined, undefined]);
  // "1e9" fails for its exponent, and the last text for having 17 digits where 15 are allowed. The
  // filter below would also drop a 0, so no text here may stand for one.
  const texts = ["7", "-1.5", "+2", "", " ", "0x1f", "1e9", "12345678901234567"];
  expect(texts.map((value) => read(value, "number")).filter((found) => found)).toEqual([
    7, -1.5, 2,
  ]);
  expect([read(1860, "text"), read(true, "text"), read(true, "number")]).toEqual([
    "1860",
    undefined,
    undefined,
  ]);
});
