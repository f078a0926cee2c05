/** A tab's name begins and ends so far from its edges. */
const padding = 12;
/** So much of a name shows that it's there, and so much has to be missing to show that it goes on. */
const seenPart = 20;
const missingPart = 8;

/**
 * How much further apart, or closer, tabs have to stand for a strip that goes on to show it: the screen's
 * edge cuts a name in two and doesn't run between two of them. Closer than `closest`, they would run into
 * each other.
 */
export function findTabGap(widths: readonly number[], room: number, closest: number): number {
  const gaps: number[] = [];
  let start = 0;
  widths.forEach((width, index) => {
    const end = start + width - padding;
    const min = (room + missingPart - end) / index;
    const max = (room - seenPart - padding - start) / index;
    start += width;
    // The first one stays where it is.
    if (index === 0) return;
    if (min <= max) gaps.push(Math.min(Math.max(min, 0), max));
    // Or all of them are in sight.
    if (index === widths.length - 1) gaps.push(Math.min(0, (room - end) / index));
  });
  const possible = gaps.filter((gap) => gap >= closest);
  return possible.sort((one, other) => Math.abs(one) - Math.abs(other))[0] ?? 0;
}
