import type { EventModel } from "./EventModel";

/** Whether a selection can be picked: it has a price, or gets one when its race starts. */
export const isOffered = ({ price, isStartingPriceEnabled }: EventModel): boolean =>
  price > 0 || isStartingPriceEnabled;
