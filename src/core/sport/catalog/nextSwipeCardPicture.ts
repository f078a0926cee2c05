import { sportInfoFor } from "./sportInfoFor";

const pictureOfAllSports = "assets/images/tinder_cards/multi_sport_1.png";

/**
 * Rotates through the variants of a sport's picture, one for each card. `counters` holds each sport's
 * position.
 */
export function nextSwipeCardPicture(sportId: number, counters: Map<number, number>): string {
  const { swipeCardImage, swipeCardVariants } = sportInfoFor(sportId);
  if (!swipeCardImage || swipeCardVariants < 1) return pictureOfAllSports;
  const variant = ((counters.get(sportId) ?? 0) % swipeCardVariants) + 1;
  counters.set(sportId, variant);
  return swipeCardImage.replace(/(\.[^.]*)?$/, `_${variant}$1`);
}
