import { useState } from "react";
import { isScreenReaderOn } from "@/core/platform/useScreenReader";
import type { EventModel, PriceMove } from "@/core/sport/EventModel";

interface PriceChange {
  readonly event: EventModel;
  /** Direction of the change since the last render. There may have been several pushes. */
  readonly move: PriceMove;
  /** The time at which the outcome took the place of another line of its market. */
  readonly replacedAt?: number;
  /**
   * Only with a screen reader: the time at which the price fell, or another outcome took its place. The
   * reader may still have been reading the former one.
   */
  readonly changedAt?: number;
}

/** Tracks changes of the price on a button. */
export function usePriceChange(event: EventModel): PriceChange {
  const [rendered, setRendered] = useState<PriceChange>({ event, move: 0 });
  const { event: former } = rendered;
  const isSame = former.id === event.id;
  if (isSame && former.price === event.price) return rendered;
  // A suspended price has no direction.
  const canMove = isSame && former.price > 0 && event.price > 0;
  const move = canMove ? (event.price > former.price ? 1 : -1) : 0;
  // Live markets replace their lines under the finger. When the player scrolls, they expect another
  // outcome.
  const isLine = !isSame && former.gameId === event.gameId && former.typeId === event.typeId;
  const needsAnnouncement = isScreenReaderOn() && (isSame ? move < 1 : isLine);
  const known = isSame ? rendered : undefined;
  const now = performance.now();
  const next = {
    event,
    move,
    replacedAt: isLine ? now : known?.replacedAt,
    changedAt: needsAnnouncement ? now : known?.changedAt,
  } as const;
  setRendered(next);
  return next;
}
