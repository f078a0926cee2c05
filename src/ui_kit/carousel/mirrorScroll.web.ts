/**
 * Converts between a horizontal list's scroll position and the distance from its start edge, both ways.
 * In a mirrored layout, browsers count from the right, in negative numbers.
 */
export const mirrorScroll = (position: number, _size: object, isRightToLeft: boolean): number =>
  isRightToLeft ? -position : position;
