import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";

/** Knows how often the connection has come back after a break. */
class Reconnects extends ChangeNotifier {
  private count = 0;

  /** Start-up calls it each time. */
  readonly add = () => {
    this.count += 1;
    this.notify();
  };

  /**
   * Call it when a request leaves. If that fails, the result has it sent again once the connection is
   * back; at once where it came back meanwhile, since the request may have left on the dead line.
   */
  readonly expect = () => {
    const { count } = this;
    return (retry: () => void): Disposer =>
      this.count === count ? this.addListener(retry) : after(0, retry);
  };
}

export const reconnects = new Reconnects();
