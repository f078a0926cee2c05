import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";

/** Counts reconnects, so that a failed request can be retried after one. */
class Reconnects extends ChangeNotifier {
  private count = 0;

  /** Called by start-up on each reconnect. */
  readonly add = () => {
    this.count += 1;
    this.notify();
  };

  /**
   * Call it when sending a request. If the request fails, pass the retry to the returned function: it
   * runs on the next reconnect, or at once if there was one since, as the request may have left on the
   * dead connection.
   */
  readonly expect = () => {
    const { count } = this;
    return (retry: () => void): Disposer =>
      this.count === count ? this.addListener(retry) : after(0, retry);
  };
}

export const reconnects = new Reconnects();
