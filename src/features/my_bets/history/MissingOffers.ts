import type { JsonObject } from "@/core/backend/protocol";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { after } from "@/core/time/timers";

/** Most suspended markets have reopened after this time. */
const marketPause = 10_000;
/**
 * Throttles: live games suspend their markets again and again, so `reload` is called at most once a
 * minute.
 */
const reloadInterval = 60_000;

/**
 * Watches for withdrawn cash-out offers that don't come back. The bet may have been sold on another
 * phone, which no push reports, so `reload` has to fetch the bets.
 */
export class MissingOffers extends ChangeNotifier {
  private readonly ids = new Set<string>();
  private isWaiting = false;
  /** In ms of `performance.now()`: the phone's clock may be set back. */
  private lastReload = Number.NEGATIVE_INFINITY;

  constructor(private readonly reload: () => void) {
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
    const pause = Math.max(marketPause, this.lastReload + reloadInterval - performance.now());
    const dispose = after(pause, () => {
      this.isWaiting = false;
      if (this.ids.size === 0) return;
      this.lastReload = performance.now();
      this.reload();
    });
    this.own(dispose, "pause");
  }
}
