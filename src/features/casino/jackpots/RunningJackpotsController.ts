import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { fetchPlayerJackpotHistory, type JackpotHistoryEntry } from "./fetchPlayerJackpotHistory";

/** The jackpots that players have won last. */
export class RunningJackpotsController extends ChangeNotifier {
  /** Not set until it's known whether there are any. */
  wins?: readonly JackpotHistoryEntry[];

  /** Brings the latest. If that fails, the former stay. */
  readonly load = async () => {
    const found = await fetchPlayerJackpotHistory();
    if (found.length === 0 && this.wins) return;
    this.wins = found;
    this.notify();
  };
}
