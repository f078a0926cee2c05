/*
 * Reads an SVG path into outlines of points with handles. Each M begins a new outline, and an
 * empty path gives none.
 */
import svgpath from "svgpath";

interface Point {
  readonly x: number;
  readonly y: number;
  /** The handles of the curves that end and begin here. */
  readonly into?: readonly [x: number, y: number];
  out?: readonly [x: number, y: number];
}

export interface Outline {
  readonly points: Point[];
  isClosed: boolean;
}

/** Splits an SVG's path into lines and curves. */
export function readOutlines(path: string): readonly Outline[] {
  const outlines: Outline[] = [];
  // Leaves fewer commands to handle: positions become absolute, arcs become cubic curves, and S
  // and T are written out as C and Q. A Q still ends in the error below.
  const plain = svgpath(path).abs().unarc().unshort();
  plain.iterate(([command, ...numbers], _, x, y) => {
    if (command === "M") outlines.push({ points: [], isClosed: false });
    const outline = outlines.at(-1)!;
    const [a = 0, b = 0, c = 0, d = 0, e = 0, f = 0] = numbers;
    if (command === "M" || command === "L") outline.points.push({ x: a, y: b });
    else if (command === "H") outline.points.push({ x: a, y });
    else if (command === "V") outline.points.push({ x, y: a });
    else if (command === "Z") outline.isClosed = true;
    else if (command === "C") {
      // The first handle of a curve belongs to the point before it, which is why `out` isn't
      // readonly.
      outline.points.at(-1)!.out = [a, b];
      outline.points.push({ x: e, y: f, into: [c, d] });
    } else throw new Error(`Drawings can't have "${command}", as in ${path}`);
  });
  return outlines;
}
