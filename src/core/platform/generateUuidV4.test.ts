/*
 * Checks fifty identifiers against the version 4 pattern, and that no two are equal.
 */
import { expect, test } from "vitest";
import { generateUuidV4 } from "./generateUuidV4";

test("identifiers are random and well-formed", () => {
  const ids = Array.from({ length: 50 }, generateUuidV4);
  const form = /^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/;
  expect(ids.filter((id) => !form.test(id))).toEqual([]);
  expect(new Set(ids).size).toBe(ids.length);
});
