import { useEffect, useState } from "react";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";

/** Nobody reads faster than ten numbers a second. */
const pause = 100;

/** Passes the first news on at once, and what comes in the pause after it together. */
class Pace extends ChangeNotifier {
  private stopWaiting?: Disposer;
  private hasNews = false;

  follow(source: ChangeNotifier): Disposer {
    const end = source.addListener(() => this.onNews());
    return () => {
      end();
      this.stopWaiting?.();
      this.stopWaiting = undefined;
    };
  }

  private onNews() {
    this.hasNews = true;
    if (!this.stopWaiting) this.tell();
  }

  private tell() {
    this.stopWaiting = undefined;
    if (!this.hasNews) return;
    this.hasNews = false;
    this.stopWaiting = after(pause, () => this.tell());
    this.notify();
  }
}

/**
 * What the rows of a long list listen to in place of its source: on a busy evening that has more news
 * than a slow phone can draw.
 */
export function usePace(source: ChangeNotifier): ChangeNotifier {
  const [pace] = useState(() => new Pace());
  useEffect(() => pace.follow(source), [pace, source]);
  return pace;
}
