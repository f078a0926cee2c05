/*
 * Feeds partly broken lists to `lenientList`, and checks which items survive and how many errors
 * are reported.
 */
import { expect, test } from "vitest";
import { formatMoney } from "@/core/formats/formatMoney";
import { formatSignedAmount } from "@/core/formats/formatRoundedAmount";
import { takeErrors } from "~tests/reportedErrors";
import { lenientList, money } from "./readLenient";
import { integer, list } from "./schemas";

const read = lenientList(list({ id: integer(), amount: money }));

test("invalid items are skipped, and reported once; if all are invalid, the list fails", () => {
  const ids = read([{ id: 1 }, { id: "one" }, "?", { id: 2 }], "records").map(({ id }) => id);
  expect([ids, takeErrors().length]).toEqual([[1, 2], 1]);
  // Without items there are no errors, so nothing is thrown. `undefined` isn't an array and gets
  // the default of `list`.
  expect([read([], "records"), read(undefined, "records")]).toEqual([[], []]);
  // The first item's error is thrown, and its path ends in "id".
  expect(() => read([{ id: "one" }, "?"], "records")).toThrow("id");
});

test("a record stays where only its money can't be read, and nobody reads that it's 0", () => {
  // `money` catches its own error and returns NaN, so the item around it doesn't fail.
  const [record] = read([{ id: 1, amount: "n/a" }], "records");
  expect([record && formatMoney(record.amount), takeErrors().length]).toEqual(["---", 1]);
  expect(record && formatSignedAmount(record.amount)).toMatch(/^---/);
});
