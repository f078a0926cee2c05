/*
 * Checks that each icon has a path and that its commands have fitting counts of numbers.
 */
import { expect, test } from "vitest";
import type { IconDrawing } from "./IconDrawing";
import { iconDrawings } from "./iconDrawings";

const numbersOf = { m: 2, l: 2, h: 1, v: 1, c: 6, s: 4, q: 4, a: 7, z: 0 };

/** SVG renderers stop at the first error in a path, without reporting it. */
function isPath(text: string): boolean {
  return [...text.matchAll(/([a-z])([^a-z]*)/gi)].every(([, command = "", rest = ""]) => {
    // An unknown letter gives `undefined`; the remainder below is then NaN and the path fails.
    const wanted = numbersOf[command.toLowerCase() as keyof typeof numbersOf];
    // Numbers may touch: "-.8.5-1.2" counts as three.
    const count = rest.match(/-?(?:\d+\.?\d*|\.\d+)/g)?.length ?? 0;
    return wanted === 0 ? count === 0 : count > 0 && count % wanted === 0;
  });
}

test("every icon has valid SVG paths", () => {
  const broken = Object.entries<IconDrawing>(iconDrawings)
    .filter(([, { shapes = "", lines = "" }]) => !(shapes + lines) || !isPath(shapes + lines))
    .map(([name]) => name);
  expect(broken).toEqual([]);
});
