/*
 * Checks a command as the JSON text that it becomes: `ExplicitNull` turns into a real null, and
 * the null inside the list stays, since lists aren't searched.
 */
import { expect, test } from "vitest";
import { ExplicitNull } from "./ExplicitNull";
import { pruneNullParams } from "./pruneNullParams";

test("nulls are removed at every level, except explicit ones", () => {
  const command = {
    command: "set_limit",
    params: { day: null, week: ExplicitNull, user: { name: "A", phone: null }, list: [null] },
  };
  expect(JSON.parse(JSON.stringify(pruneNullParams(command)))).toEqual({
    command: "set_limit",
    params: { week: null, user: { name: "A" }, list: [null] },
  });
});
