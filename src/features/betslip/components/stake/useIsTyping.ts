import { useEffect, useState } from "react";
import { after } from "@/core/time/timers";

const pause = 1000;

/**
 * Whether the player is in the midst of this text. Whoever types 50 is at 5 first, and that's no
 * error; whoever stops there wants to know why the bet can't be placed.
 */
export function useIsTyping(text: string): boolean {
  const [finished, setFinished] = useState(text);
  useEffect(
    () => (text === finished ? undefined : after(pause, () => setFinished(text))),
    [text, finished],
  );
  return text !== finished;
}
