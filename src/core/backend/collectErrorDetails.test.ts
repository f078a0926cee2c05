import { expect, test } from "vitest";
import type { CustomCorvexAnswer } from "./CustomCorvexAnswer";
import { collectErrorDetails } from "./collectErrorDetails";
import { isErrorAnswer } from "./isErrorAnswer";
import type { Json, JsonObject } from "./protocol";

const answer = (data: JsonObject, errorCode = "null"): CustomCorvexAnswer => ({
  rid: "X",
  data,
  error: false,
  errorText: "",
  errorCode,
  errorAnalytics: "",
});

const wrapped = (times: number, record: Json): JsonObject => ({
  Data: times > 1 ? wrapped(times - 1, record) : record,
});

test("a conflict is found in any record of an answer, with the address to check", () => {
  const record = { ErrorCode: "DuplicatePersonalId", checkEmail: " a@example.com " };
  const conflict = { kind: "duplicatePersonalId", email: "a@example.com" };
  expect(collectErrorDetails(answer({ Data: [{ checkEmail: " " }, record] }))).toEqual(conflict);
  expect(collectErrorDetails(answer({ details: record }, "EmailValidation"))?.kind).toBe(
    "emailValidation",
  );
  expect(collectErrorDetails(answer(wrapped(8, record)))).toEqual(conflict);
  expect(collectErrorDetails(answer(wrapped(9, record)))).toBeUndefined();
});

test.each<[JsonObject, boolean]>([
  [{ details: [{ HasError: false }, { HasError: true }] }, true],
  [{ result: { status: "error" } }, true],
  [{ details: { Key: "EmailValidation" } }, true],
  [{ details: { HasError: false, status: "ok" }, other: { HasError: true } }, false],
])("%j tells of an error: %s", (data, isError) => {
  expect(isErrorAnswer(answer(data))).toBe(isError);
});
