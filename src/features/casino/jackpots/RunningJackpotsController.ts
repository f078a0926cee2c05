import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { fetchPlayerJackpotHistory, type JackpotHistoryEntry } from "./fetchPlayerJackpotHistory";

/** The jackpots that players have won last. */
export class RunningJackpotsController extends ChangeNotifier {
  /** Unset until the first answer. */
  wins?: readonly JackpotHistoryEntry[];

  /** Loads the latest wins. If that fails, the former ones stay. */
  readonly load = async () => {
    const found = await fetchPlayerJackpotHistory();
    if (found.length === 0 && this.wins) return;
    this.wins = found;
    this.notify();
  };
}
