/*
 * Checks how names are matched to flags, and that the table names only flags of the icon set.
 */
import { icons } from "@iconify-json/circle-flags/icons.json";
import { expect, test } from "vitest";
import { countryFlagAsset } from "./countryFlagAsset";
import flagNames from "./flagNames.json";

// Only the letters a to z count, in lower case: "usa.-special-bets" is looked up as
// "usaspecialbets".
test.each([
  ["France", "fr"],
  ["Bosnia and Herzegovina", "ba"],
  ["CzechRepublic", "cz"],
  ["usa.-special-bets", "us"],
  ["World", "earth"],
  ["Northern Isles", undefined],
  ["", undefined],
])("the flag of %j", (name, flag) => expect(countryFlagAsset(name)).toBe(flag));

test("every flag in the table exists", () => {
  expect(Object.values(flagNames).filter((flag) => !(flag in icons))).toEqual([]);
});
