import { useEffect, useState } from "react";
import { after } from "@/core/time/timers";

/** In ms. Creating a web view drops frames, which the page's opening animation needs. */
const wayIn = 200;

/** Whether the page's opening animation has ended, so that web views can be mounted. */
export function useIsPageTransitionDone(): boolean {
  const [isIn, setIn] = useState(false);
  useEffect(() => after(wayIn, () => setIn(true)), []);
  return isIn;
}
