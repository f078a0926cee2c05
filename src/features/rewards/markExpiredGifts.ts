import type { BackendResource } from "@/core/backend/BackendResource";
import type { Disposer } from "@/core/state/Disposer";
import { atTime } from "@/core/time/atTime";

interface Gift {
  readonly clientExpiration: number | undefined;
  readonly isOver: boolean;
}

/**
 * Marks gifts as over the moment they expire, even while the player is looking. Uses a timer instead of
 * a reload: at midnight, all phones would send a request at once. Returns a disposer.
 */
export function markExpiredGifts<Item extends Gift>(
  list: BackendResource<readonly Item[]>,
): Disposer {
  let stopWaiting: Disposer = () => undefined;
  const endOf = ({ clientExpiration, isOver }: Item) =>
    isOver || clientExpiration === undefined ? Number.POSITIVE_INFINITY : clientExpiration * 1000;
  const mark = () => {
    const now = Date.now();
    list.replace(list.value.map((gift) => (endOf(gift) <= now ? { ...gift, isOver: true } : gift)));
  };
  const stopListening = list.addListener(() => {
    stopWaiting();
    const next = Math.min(...list.value.map(endOf));
    stopWaiting = Number.isFinite(next) ? atTime(next, mark) : () => undefined;
  });
  return () => {
    stopListening();
    stopWaiting();
  };
}
