import { sportInfoFor } from "./sportInfoFor";

const pictureOfAllSports = "assets/images/tinder_cards/multi_sport_1.png";

/** The picture of a sport's next card: its variants in turn. `counters` remembers where each sport is. */
export function nextSwipeCardPicture(sportId: number, counters: Map<number, number>): string {
  const { swipeCardImage, swipeCardVariants } = sportInfoFor(sportId);
  if (!swipeCardImage || swipeCardVariants < 1) return pictureOfAllSports;
  const variant = ((counters.get(sportId) ?? 0) % swipeCardVariants) + 1;
  counters.set(sportId, variant);
  return swipeCardImage.replace(/(\.[^.]*)?$/, `_${variant}$1`);
}
