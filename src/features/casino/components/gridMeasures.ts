export const gap = 8;

/** Number of games in a list's preview, on screens of any width. */
export const previewColumns = 4;

/** Aspect ratio of a tile, including the name below its picture. */
const tileShape = 1.14375;

/** The buttons to play have to fit on the smallest tiles. */
const minHeight = 76;

/** The height of the tiles in a grid of this width. */
export const tileHeight = (width: number, columns: number): number =>
  Math.max(minHeight, Math.round((width - gap * (columns + 1)) / columns / tileShape));

/**
 * Style of a spacer that fills up a row with too few games, so that its tiles are as wide as in full
 * rows.
 */
export const placeOfMissing = (count: number) => ({ flex: count, marginStart: gap * (count - 1) });
