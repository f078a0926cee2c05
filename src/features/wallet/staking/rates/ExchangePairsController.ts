/*
 * Polls exchange prices for as long as someone watches. The first watcher starts `load`, which
 * schedules itself again after each answer; with no watchers left, the next scheduled call returns
 * at once and the chain ends.
 */
import type { LoadStatus } from "@/core/backend/LoadStatus";
import { siteConfig } from "@/core/config/siteConfig";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";
import type { ExchangePair } from "./ExchangePair";
import { fetchExchangePairs } from "./fetchExchangePairs";

/** In ms, between an answer and the next request. */
const pause = 10_000;

/** The crypto exchange's prices, polled while they're visible. */
export class ExchangePairsController extends ChangeNotifier {
  status: LoadStatus = "loading";
  pairs: readonly ExchangePair[] = [];

  private watchers = 0;
  /**
   * Prevents a second request when the last watcher leaves and another comes while one is under
   * way.
   */
  private isAsking = false;

  /**
   * Each disposer takes one off the count, so it must run once per `watch`.
   */
  readonly watch = (): Disposer => {
    this.watchers += 1;
    if (this.watchers === 1) this.load();
    return () => {
      this.watchers -= 1;
    };
  };

  private async load() {
    if (this.isAsking || this.watchers === 0 || !siteConfig().features.multiwallet) return;
    this.isAsking = true;
    const found = await fetchExchangePairs();
    this.isAsking = false;
    // The controller may be disposed during the request; nothing should be notified or scheduled
    // after that.
    if (this.isDisposed) return;
    // An empty answer keeps the known prices.
    if (found.length > 0) this.pairs = found;
    this.status = "loaded";
    this.notify();
    this.own(
      after(pause, () => this.load()),
      "pause",
    );
  }
}
