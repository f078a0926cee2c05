/** Draws only the first part of an SVG path; `share` is from 0 to 1. */
export const partOfLine = (share: number, length: number) =>
  share < 1 ? { strokeDasharray: [length * share, length] } : {};
