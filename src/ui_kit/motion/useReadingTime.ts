import { useEffect, useState } from "react";
import { after } from "@/core/time/timers";

/** The second tap of two finds what has just come under the finger, and nothing read yet. */
export const readingTime = 500;

/** Whether what comes over a page has been there long enough to be meant by a tap. */
export function useReadingTime(): boolean {
  const [isOver, setOver] = useState(false);
  useEffect(() => after(readingTime, () => setOver(true)), []);
  return isOver;
}
