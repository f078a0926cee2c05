interface Size {
  readonly seen: number;
  readonly whole: number;
}

/**
 * From a horizontal list's scroll position to the distance from its start edge, and back again.
 * Phones count from the left, whatever the direction of reading.
 */
export const mirrorScroll = (position: number, size: Size, isRightToLeft: boolean): number =>
  isRightToLeft ? size.whole - size.seen - position : position;
