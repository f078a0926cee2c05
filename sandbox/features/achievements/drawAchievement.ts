/*
 * Builds a badge as SVG text in a 200 by 200 view box centred on 0,0: a hexagonal frame in the
 * motif's ground colour, with the scaled drawing clipped to a smaller hexagon inside.
 */
import type { Motif } from "../content/motifs";

const hexagon = (radius: number) =>
  [0, 1, 2, 3, 4, 5]
    .map((corner) => {
      // Corner 0 points straight up, since y grows downwards: for radius 94 it is "0.0,-94.0".
      const angle = (corner * Math.PI) / 3;
      return `${(radius * Math.sin(angle)).toFixed(1)},${(-radius * Math.cos(angle)).toFixed(1)}`;
    })
    .join(" ");

/** Draws the achievement's badge, grey while it's locked. */
export function drawAchievement({ ground, drawing }: Motif, isUnlocked: boolean): string {
  const look = isUnlocked ? "" : ' style="filter:grayscale(1)" opacity=".5"';
  return `<svg xmlns="http://www.w3.org/2000/svg" width="352" height="352" viewBox="-100 -100 200 200"><clipPath id="inside"><polygon points="${hexagon(82)}"/></clipPath><g${look}><polygon points="${hexagon(94)}" fill="${ground}" stroke="#FFFFFF" stroke-opacity=".3"/><g clip-path="url(#inside)"><path d="M-100 -100h200v200h-200z" fill="${ground}"/><path d="M-100 -100h200v200h-200z" fill="#FFFFFF" fill-opacity=".14"/><g transform="scale(.56)">${drawing}</g></g></g></svg>`;
}
