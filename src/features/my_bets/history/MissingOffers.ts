import type { JsonObject } from "@/core/backend/protocol";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { after } from "@/core/time/timers";

/** A market that has closed for a moment is usually open again by then. */
const marketPause = 10_000;
/** Live games close their markets again and again: no more often is somebody called on that account. */
const shortestPause = 60_000;

/**
 * Offers that were taken back and didn't come again. The bet may have been sold on another phone: nobody
 * tells of that, so it takes a look at all bets.
 */
export class MissingOffers extends ChangeNotifier {
  private readonly ids = new Set<string>();
  private isWaiting = false;
  /** Not by the phone's clock, which may be set back. */
  private lastLook = Number.NEGATIVE_INFINITY;

  constructor(private readonly look: () => void) {
    super();
  }

  take(offers: JsonObject) {
    for (const [id, offer] of Object.entries(offers)) {
      if (offer === null) this.ids.add(id);
      else this.ids.delete(id);
    }
    if (this.ids.size > 0 && !this.isWaiting) this.wait();
  }

  /** The bets are asked for. */
  clear() {
    this.ids.clear();
  }

  private wait() {
    this.isWaiting = true;
    const pause = Math.max(marketPause, this.lastLook + shortestPause - performance.now());
    const dispose = after(pause, () => {
      this.isWaiting = false;
      if (this.ids.size === 0) return;
      this.lastLook = performance.now();
      this.look();
    });
    this.own(dispose, "pause");
  }
}
