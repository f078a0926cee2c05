import { ChangeNotifier } from "@/core/state/ChangeNotifier";

/** Money that waits for a payment. */
class MoneyOnHold extends ChangeNotifier {
  /** Whether it's subtracted from what players can bet with. False until the site's settings say so. */
  isApart = false;

  /** `CmsSettingsService` alone calls this, and tests. */
  setApart(next = false) {
    if (next === this.isApart) return;
    this.isApart = next;
    this.notify();
  }
}

export const moneyOnHold = new MoneyOnHold();
