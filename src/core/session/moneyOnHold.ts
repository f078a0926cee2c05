import type { Preferences } from "@/core/platform/Preferences";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";

const key = "IS_MONEY_ON_HOLD_APART";

/** How the frozen part of a balance is counted. */
class MoneyOnHold extends ChangeNotifier {
  /**
   * Whether the frozen part is subtracted from what players can bet with, instead of added to their
   * bonus. Until the site's settings are loaded, as when the app last ran; at first, false.
   */
  isApart = false;
  private preferences?: Preferences;

  /** Keeps the switch in these preferences. Without an argument: forgets it, and stores nothing. */
  keepIn(next?: Preferences) {
    this.preferences = undefined;
    this.setApart(next?.read(key, false));
    this.preferences = next;
  }

  /** `CmsSettingsService` alone calls this, and tests. */
  setApart(next = false) {
    if (next === this.isApart) return;
    this.isApart = next;
    this.preferences?.save(key, next);
    this.notify();
  }
}

export const moneyOnHold = new MoneyOnHold();
