import type { JsonObject } from "@/core/backend/protocol";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { after } from "@/core/time/timers";

/** Most suspended markets have reopened after this time. */
const marketPause = 10_000;
/**
 * Throttles: live games suspend their markets again and again, so `look` is called at most once a
 * minute.
 */
const shortestPause = 60_000;

/**
 * Watches for withdrawn offers that don't come back. The bet may have been sold on another phone, of
 * which there is no push: so `look` should reload the bets.
 */
export class MissingOffers extends ChangeNotifier {
  private readonly ids = new Set<string>();
  private isWaiting = false;
  /** In ms of `performance.now()`: the phone's clock may be set back. */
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

  /** Call it when the bets are reloaded anyway. */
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
