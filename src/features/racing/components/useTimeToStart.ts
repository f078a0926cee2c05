import { useEffect, useState } from "react";
import { every } from "@/core/time/timers";
import { timeToStartText } from "../timeToStartText";

/** The time left until a race starts, as text. Re-renders only when the text changes, once a minute. */
export function useTimeToStart(startTs: number): string {
  const text = timeToStartText(startTs);
  const [, setRendered] = useState(text);
  useEffect(() => every(5000, () => setRendered(timeToStartText(startTs))), [startTs]);
  return text;
}
