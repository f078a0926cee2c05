import { useEffect, useState } from "react";
import { every } from "@/core/time/timers";
import { timeToStartText } from "../timeToStartText";

/** How long it is until a race starts, as the player reads it: it's counted in minutes. */
export function useTimeToStart(startTs: number): string {
  const text = timeToStartText(startTs);
  const [, setDrawn] = useState(text);
  useEffect(() => every(5000, () => setDrawn(timeToStartText(startTs))), [startTs]);
  return text;
}
