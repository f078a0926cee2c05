import { limitValues } from "@/core/brand/limitValues";
import { siteConfig } from "@/core/config/siteConfig";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { atTime } from "@/core/time/atTime";

/** Calls `onExpired` once, when the player has been logged in for as long as they wanted. */
export class SessionTimer extends ChangeNotifier {
  /** The current duration; 0: no timer. */
  minutes = 0;

  constructor(private readonly onExpired: (minutes: number) => void) {
    super();
  }

  start(minutes = 0) {
    this.stop();
    this.minutes = minutes;
    const { popUp } = siteConfig().options.userProfileSettings.sessionDuration;
    if (!(minutes > 0) || !popUp || limitValues.noSessionExpiryTimer) return;
    const end = Date.now() + minutes * 60_000;
    this.own(
      atTime(end, () => this.onExpired(minutes)),
      "expiry",
    );
  }

  stop() {
    this.minutes = 0;
    this.disposeOwned("expiry");
  }
}
