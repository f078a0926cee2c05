import { useEffect, useState } from "react";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { useNotifier } from "@/core/state/useNotifier";
import { every } from "./timers";

class Clock extends ChangeNotifier {
  now = Date.now();

  readonly tick = () => {
    this.now = Date.now();
    this.notify();
  };
}

/**
 * The time in milliseconds since 1970, updated each second until `end`. Doesn't re-render while the view
 * is hidden.
 */
export function useNow(end = Number.POSITIVE_INFINITY): number {
  const [clock] = useState(() => new Clock());
  const now = useNotifier(clock, ({ now }) => now);
  const isOver = !(end > now);
  useEffect(() => {
    if (isOver) return;
    clock.tick();
    return every(1000, clock.tick);
  }, [clock, isOver]);
  return now;
}
