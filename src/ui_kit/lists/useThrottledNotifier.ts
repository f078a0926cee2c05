import { useEffect, useState } from "react";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";

/** In ms. Nobody reads faster than ten numbers a second. */
const pause = 100;

/** Throttles: the first change passes at once, those of the next 100 ms as one. */
class ThrottledNotifier extends ChangeNotifier {
  private stopWaiting?: Disposer;
  private hasChanged = false;

  follow(source: ChangeNotifier): Disposer {
    const dispose = source.addListener(() => this.onChange());
    return () => {
      dispose();
      this.stopWaiting?.();
      this.stopWaiting = undefined;
    };
  }

  private onChange() {
    this.hasChanged = true;
    if (!this.stopWaiting) this.tell();
  }

  private tell() {
    this.stopWaiting = undefined;
    if (!this.hasChanged) return;
    this.hasChanged = false;
    this.stopWaiting = after(pause, () => this.tell());
    this.notify();
  }
}

/**
 * A throttled copy of a notifier, for the rows of long lists: on a busy evening, the source notifies
 * more often than a slow phone can render.
 */
export function useThrottledNotifier(source: ChangeNotifier): ChangeNotifier {
  const [throttled] = useState(() => new ThrottledNotifier());
  useEffect(() => throttled.follow(source), [throttled, source]);
  return throttled;
}
