import { useEffect, useState } from "react";
import { after } from "@/core/time/timers";

/** The second tap of two finds what has just come under the finger, and nothing read yet. */
export const tapGuardTime = 500;

/** Whether what came over a page, or has come to light again, was there long enough to be meant by a tap. */
export function useIsTappable(isOnTop = true): boolean {
  const [isOver, setOver] = useState(false);
  if (!isOnTop && isOver) setOver(false);
  useEffect(() => (isOnTop ? after(tapGuardTime, () => setOver(true)) : undefined), [isOnTop]);
  return isOver;
}
