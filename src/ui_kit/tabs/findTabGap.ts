/** A tab's padding at both sides of its name. */
const padding = 12;
/** At the edge of the screen, at least this much of a name must be visible, and this much cut off. */
const seenPart = 20;
const missingPart = 8;

/**
 * Returns the gap between tabs, positive or negative, at which the screen's edge cuts through a tab's
 * name, and not between two tabs: that shows players that the tabs can be scrolled. A gap below
 * `closest` would make them overlap.
 */
export function findTabGap(widths: readonly number[], room: number, closest: number): number {
  const gaps: number[] = [];
  let start = 0;
  widths.forEach((width, index) => {
    const end = start + width - padding;
    const min = (room + missingPart - end) / index;
    const max = (room - seenPart - padding - start) / index;
    start += width;
    // No gap moves the first tab.
    if (index === 0) return;
    if (min <= max) gaps.push(Math.min(Math.max(min, 0), max));
    // Alternatively, make all tabs fit.
    if (index === widths.length - 1) gaps.push(Math.min(0, (room - end) / index));
  });
  const possible = gaps.filter((gap) => gap >= closest);
  return possible.sort((one, other) => Math.abs(one) - Math.abs(other))[0] ?? 0;
}
