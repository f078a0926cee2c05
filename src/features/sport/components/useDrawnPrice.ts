import { useState } from "react";
import { isScreenReaderOn } from "@/core/platform/useScreenReader";
import type { EventModel, PriceMove } from "@/core/sport/EventModel";

interface DrawnPrice {
  readonly event: EventModel;
  /** Direction of the change since the last render. There may have been several pushes. */
  readonly move: PriceMove;
  /**
   * When the price fell, or another outcome took its place, while a screen reader may still have been
   * reading the former one.
   */
  readonly changedAt?: number;
}

/** Tracks changes of the price on a button. */
export function useDrawnPrice(event: EventModel): DrawnPrice {
  const [drawn, setDrawn] = useState<DrawnPrice>({ event, move: 0 });
  const { event: former } = drawn;
  const isSame = former.id === event.id;
  if (isSame && former.price === event.price) return drawn;
  // A suspended price has no direction.
  const canMove = isSame && former.price > 0 && event.price > 0;
  const move = canMove ? (event.price > former.price ? 1 : -1) : 0;
  // Live markets replace their lines under the finger, which has to be announced. When the player
  // scrolls, they expect another outcome.
  const isLine = former.gameId === event.gameId && former.typeId === event.typeId;
  const isNews = isScreenReaderOn() && (isSame ? move < 1 : isLine);
  const known = isSame ? drawn.changedAt : undefined;
  const next = { event, move, changedAt: isNews ? performance.now() : known } as const;
  setDrawn(next);
  return next;
}
