/*
 * Keeps one flag that outlives the app: `start` reads it from the preferences, `toggle` flips and
 * saves it. Both notify, so `LiteModeSwitcher` follows. Until `start` has run, the flag is false.
 */
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import type { Preferences } from "@/core/platform/Preferences";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";

const preferenceKey = "LITE_MODE";

/** Whether the player wants pages with less on them: fewer pictures, less data. */
export class LiteModeController extends ChangeNotifier {
  isLiteMode = false;

  constructor(private readonly preferences: Preferences) {
    super();
  }

  start() {
    this.isLiteMode = this.preferences.read(preferenceKey, false);
    this.notify();
  }

  toggle() {
    this.isLiteMode = !this.isLiteMode;
    logAnalyticsEvent("reze_app_light_vers", { state: this.isLiteMode ? "1" : "0" });
    // Uses the key that `start` reads.
    this.preferences.save(preferenceKey, this.isLiteMode);
    this.notify();
  }
}
