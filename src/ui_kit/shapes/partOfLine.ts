/** Draws the first share of a line, and nothing of the rest. A whole line needs no gap. */
export const partOfLine = (share: number, length: number) =>
  share < 1 ? { strokeDasharray: [length * share, length] } : {};
