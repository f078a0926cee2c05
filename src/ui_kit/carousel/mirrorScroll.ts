interface Size {
  readonly seen: number;
  readonly whole: number;
}

/**
 * Converts between a horizontal list's scroll position and the distance from its start edge, both ways.
 * Phones count from the left, also if the layout is mirrored.
 */
export const mirrorScroll = (position: number, size: Size, isRightToLeft: boolean): number =>
  isRightToLeft ? size.whole - size.seen - position : position;
