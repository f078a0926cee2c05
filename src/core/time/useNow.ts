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
 * The time in milliseconds since 1970: each second anew, until the given end. Nothing is drawn for it
 * while nobody sees the view.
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
