/*
 * Checks how error codes from the backend lead to text keys, first for single codes, then for the
 * whole table against the English texts.
 */
import { expect, test } from "vitest";
import { setTexts, translate } from "@/core/localization/translate";
import texts from "../texts/en.json";
import { corvexErrorKeyTable, errorKeyOf } from "./corvexErrorKeyTable";

// Codes are looked up as text: "12" has an entry, but the number 12 gets the default, as a Map
// doesn't convert its keys.
test.each([
  ["12", "CORVEX_CODES_ERRORS.INVALID_CREDENTIALS"],
  ["3115", "CORVEX_ERRORS.GEOLOCATION_CHECK_FAIL"],
  ["GeolocationCheckFail", "CORVEX_ERRORS.GEOLOCATION_CHECK_FAIL"],
  ["ADMGenericError", "CORVEX_ERRORS.ADM_GENERIC_ERROR"],
  ["2021", "CORVEX_ERRORS.GAME_ALREADY_EXISTS"],
  ["2200", "CORVEX_ERRORS.CLIENT_DUD_STAKE_LIMIT_ERROR"],
  ["ClientDudStakeLimitError", "CORVEX_ERRORS.CLIENT_DUD_STAKE_RANGE_LIMIT_ERROR"],
  ["4", "CORVEX_ERRORS.DEFAULT"],
  [12, "CORVEX_ERRORS.DEFAULT"],
  [undefined, "CORVEX_ERRORS.DEFAULT"],
])("the error code %j has the text key %s", (code, key) => {
  expect(errorKeyOf(code)).toBe(key);
});

test("the table is complete, and each of its keys has a text", () => {
  setTexts(texts);
  const table = corvexErrorKeyTable();
  const keys = new Set(table.values());
  expect([table.size, keys.size]).toEqual([847, 462]);
  // A key that translates to itself counts as one without a text.
  expect([...keys].filter((key) => translate(key) === key)).toEqual([]);
});
