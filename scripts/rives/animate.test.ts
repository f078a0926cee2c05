import { readFileSync } from "node:fs";
import { expect, test } from "vitest";
import { type DrawingName, drawings } from "../../src/ui_kit/drawings/drawings";
import { animate } from "./animate";

/** Where a file has its id. Ours have none, those of designers do, and may look as they like. */
const idAt = 6;

test("the animations are up to date with their drawings; if not, run scripts/drawRives.ts", () => {
  const names = Object.keys(drawings) as DrawingName[];
  const isOld = (name: DrawingName) => {
    const file = readFileSync(`assets/rives/${name}.riv`);
    return file[idAt] === 0 && !file.equals(animate(name));
  };
  expect(names.filter(isOld)).toEqual([]);
});
