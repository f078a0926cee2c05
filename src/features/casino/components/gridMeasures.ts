/** What keeps tiles apart. */
export const gap = 8;

/** So many games has the preview of a list, on every screen. */
export const previewColumns = 4;

/** Width to height, the name included. */
const tileShape = 1.14375;

/** The ways to play have to fit over the smallest ones. */
const minHeight = 76;

/** How tall the tiles of a grid are that fills this width. */
export const tileHeight = (width: number, columns: number): number =>
  Math.max(minHeight, Math.round((width - gap * (columns + 1)) / columns / tileShape));

/** Holds the place of so many tiles that a row lacks: the others are as wide as anywhere. */
export const placeOfMissing = (count: number) => ({ flex: count, marginStart: gap * (count - 1) });
