import type { watchConnectivity } from "@/core/platform/connectivity";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";

/**
 * Watches whether the internet is reachable. After an outage all connections are replaced: the old ones
 * may look open and be dead.
 */
export class ConnectivityWatcher extends ChangeNotifier {
  isOnline = true;
  /** False until the first check is through. */
  hasChecked = false;

  constructor(
    private readonly watch: typeof watchConnectivity,
    private readonly reconnect: () => void,
  ) {
    super();
  }

  start() {
    this.own(this.watch((isReachable) => this.onCheck(isReachable)));
  }

  private onCheck(isReachable: boolean) {
    const isBack = isReachable && !this.isOnline;
    this.isOnline = isReachable;
    this.hasChecked = true;
    if (isBack) this.reconnect();
    this.notify();
  }
}
