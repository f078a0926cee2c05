/**
 * From a horizontal list's scroll position to the distance from its start edge, and back again.
 * Browsers count from the start, downwards where that is on the right.
 */
export const mirrorScroll = (position: number, _size: object, isRightToLeft: boolean): number =>
  isRightToLeft ? -position : position;
