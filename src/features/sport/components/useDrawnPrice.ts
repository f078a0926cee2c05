import { useState } from "react";
import { isScreenReaderOn } from "@/core/platform/useScreenReader";
import type { EventModel, PriceMove } from "@/core/sport/EventModel";

interface DrawnPrice {
  readonly event: EventModel;
  /** Where the price went since it was drawn last. Several pushes may have come meanwhile. */
  readonly move: PriceMove;
  /** When what a screen reader may have read out made way for less, or for another outcome. */
  readonly changedAt?: number;
}

/** What became of the price on a button. */
export function useDrawnPrice(event: EventModel): DrawnPrice {
  const [drawn, setDrawn] = useState<DrawnPrice>({ event, move: 0 });
  const { event: former } = drawn;
  const isSame = former.id === event.id;
  if (isSame && former.price === event.price) return drawn;
  // A suspended price has no way to go.
  const canMove = isSame && former.price > 0 && event.price > 0;
  const move = canMove ? (event.price > former.price ? 1 : -1) : 0;
  // The lines of live markets move. Whoever scrolls knows that there is something else.
  const isLine = former.gameId === event.gameId && former.typeId === event.typeId;
  const isNews = isScreenReaderOn() && (isSame ? move < 1 : isLine);
  const known = isSame ? drawn.changedAt : undefined;
  const next = { event, move, changedAt: isNews ? performance.now() : known } as const;
  setDrawn(next);
  return next;
}
