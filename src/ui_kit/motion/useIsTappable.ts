import { useEffect, useState } from "react";
import { after } from "@/core/time/timers";

/**
 * In ms. New content ignores taps for this long: the second half of a double tap would hit it before
 * anybody could read it.
 */
export const tapGuardTime = 500;

/**
 * Whether an overlay, or content that was just uncovered, has been visible long enough for a tap to be
 * meant for it.
 */
export function useIsTappable(isOnTop = true): boolean {
  const [isOver, setOver] = useState(false);
  if (!isOnTop && isOver) setOver(false);
  useEffect(() => (isOnTop ? after(tapGuardTime, () => setOver(true)) : undefined), [isOnTop]);
  return isOver;
}
