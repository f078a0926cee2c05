/*
 * Loads the player's deposits and withdrawals for a period, and keeps the totals from the same
 * answer next to the entries that the base class holds.
 */
import type { Command, JsonObject } from "@/core/backend/protocol";
import { type HistoryPeriod, timesOf } from "./HistoryPeriod";
import { type NetBalanceEntry, type NetBalanceTotals, readNetBalance } from "./NetBalanceEntry";
import { PlayerHistory } from "./PlayerHistory";

/** The player's deposits and withdrawals, with their totals and the difference. */
export class NetBalanceHistoryController extends PlayerHistory<NetBalanceEntry, HistoryPeriod> {
  totals?: NetBalanceTotals;

  protected buildRequest = (period?: HistoryPeriod): Command => ({
    command: "get_client_net_deposit_withdraw_history",
    params: timesOf(period),
    rid: "GET_NET_BALANCE_HISTORY",
  });

  protected read(data: JsonObject) {
    const { entries, totals } = readNetBalance(data);
    // Stored while the answer is being read, before the entries are returned, so the totals belong
    // to the same answer as the list.
    this.totals = totals;
    return entries;
  }

  protected override clear() {
    this.totals = undefined;
    super.clear();
  }
}
