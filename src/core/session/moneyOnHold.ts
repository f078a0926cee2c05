import { ChangeNotifier } from "@/core/state/ChangeNotifier";

/** Money that waits for a payment. */
class MoneyOnHold extends ChangeNotifier {
  /** Whether it's taken off what players can bet with. Until the site's editors say so, it isn't. */
  isApart = false;

  /** `CmsSettingsService` alone calls this, and tests. */
  setApart(next = false) {
    if (next === this.isApart) return;
    this.isApart = next;
    this.notify();
  }
}

export const moneyOnHold = new MoneyOnHold();
