import { useEffect, useState } from "react";
import { after } from "@/core/time/timers";

const pause = 1000;

/**
 * Debounces: true until the text has been unchanged for a second. Players who type 50 are at 5 first,
 * which is no error yet; those who stop there want to know why the bet can't be placed.
 */
export function useIsTyping(text: string): boolean {
  const [finished, setFinished] = useState(text);
  useEffect(
    () => (text === finished ? undefined : after(pause, () => setFinished(text))),
    [text, finished],
  );
  return text !== finished;
}
