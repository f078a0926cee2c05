/*
 * Holds the lending markets for a payment direction: `load` replaces the list, with an empty one
 * on failure, and then notifies the listeners.
 */
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { PaymentDirection } from "../payments/PaymentSystemModel";
import { fetchLendingMarkets, type LendingMarket } from "./fetchLendingMarkets";

/** What a third-party lending service offers. */
export class LendingMarketsController extends ChangeNotifier {
  markets: readonly LendingMarket[] = [];

  async load(direction: PaymentDirection) {
    this.markets = await fetchLendingMarkets(direction);
    this.notify();
  }
}
