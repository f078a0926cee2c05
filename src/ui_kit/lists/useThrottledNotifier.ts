import { useEffect, useState } from "react";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";

/** Nobody reads faster than ten numbers a second. */
const pause = 100;

/** Passes the first news on at once, and what comes in the pause after it together. */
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
 * What the rows of a long list listen to in place of its source: on a busy evening that has more news
 * than a slow phone can draw.
 */
export function useThrottledNotifier(source: ChangeNotifier): ChangeNotifier {
  const [throttled] = useState(() => new ThrottledNotifier());
  useEffect(() => throttled.follow(source), [throttled, source]);
  return throttled;
}
