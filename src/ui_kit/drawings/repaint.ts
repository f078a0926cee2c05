import type { AppColors } from "@/core/theme/computeColors";
import { keyColors } from "./keyColors";

/** In a Rive file, this byte comes before the colour of a fill or a stroke: blue, green, red, alpha. */
const mark = 37;

const bytesOf = (color: string) =>
  [5, 3, 1].map((start) => Number.parseInt(color.slice(start, start + 2), 16));

/** Puts the theme's colours into an animation, whose runtime can't change them. Their alpha stays. */
export function repaint(file: Uint8Array, colors: AppColors) {
  const changes = Object.entries(keyColors).map(([role, key]) => ({
    from: [mark, ...bytesOf(key)],
    to: bytesOf(colors[role as keyof typeof keyColors]),
  }));
  for (let at = file.indexOf(mark); at >= 0; at = file.indexOf(mark, at + 1)) {
    const change = changes.find(({ from }) =>
      from.every((byte, index) => file[at + index] === byte),
    );
    if (change) file.set(change.to, at + 1);
  }
}
