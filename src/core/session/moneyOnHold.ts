import { ChangeNotifier } from "@/core/state/ChangeNotifier";

/** How the frozen part of a balance is counted. */
class MoneyOnHold extends ChangeNotifier {
  /**
   * Whether the frozen part is subtracted from what players can bet with, instead of added to their
   * bonus. False until the site's settings say so.
   */
  isApart = false;

  /** `CmsSettingsService` alone calls this, and tests. */
  setApart(next = false) {
    if (next === this.isApart) return;
    this.isApart = next;
    this.notify();
  }
}

export const moneyOnHold = new MoneyOnHold();
