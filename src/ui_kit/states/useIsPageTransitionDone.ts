import { useEffect, useState } from "react";
import { after } from "@/core/time/timers";

/**
 * In ms: the duration of a page's opening animation. Creating a web view meanwhile would make it
 * stutter.
 */
const wayIn = 200;

/** Whether the page's opening animation has ended, so that web views can be mounted. */
export function useIsPageTransitionDone(): boolean {
  const [isIn, setIn] = useState(false);
  useEffect(() => after(wayIn, () => setIn(true)), []);
  return isIn;
}
