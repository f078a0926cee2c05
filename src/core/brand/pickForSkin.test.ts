/*
 * Checks which brand a build's name selects, and which value that brand then gets.
 */
import { expect, test } from "vitest";
import { currentFlavor, setCurrentFlavor } from "./currentFlavor";
import { pickForSkin } from "./pickForSkin";

test.each([
  ["pellavo_ci", "pellavo_ci", ""],
  ["pellavo_cm", "pellavo_cm", "usual"],
  ["unheard of", "rivolo", "main"],
])("a build for %s runs as %s and takes %j", (built, name, value) => {
  setCurrentFlavor(built);
  expect(currentFlavor().name).toBe(name);
  // An empty override still wins over "usual", because `??` passes over only null and undefined.
  expect(pickForSkin("usual", { rivolo: "main", pellavo_ci: "" })).toBe(value);
});
