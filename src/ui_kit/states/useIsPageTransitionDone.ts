import { useEffect, useState } from "react";
import { after } from "@/core/time/timers";

/** To make a web view costs a phone some frames, and the page's way in needs them all. */
const wayIn = 200;

/** Whether the page that shows this has come in, so that there's time for web views. */
export function useIsPageTransitionDone(): boolean {
  const [isIn, setIn] = useState(false);
  useEffect(() => after(wayIn, () => setIn(true)), []);
  return isIn;
}
