import { ChangeNotifier } from "@/core/state/ChangeNotifier";

/** Whether the player is switching to another of their accounts, in another currency. */
export class AccountSwitch extends ChangeNotifier {
  /**
   * True from the tap until the other account's profile has loaded. Until then no money moves: nobody
   * knows from which balance it would, or what an amount is worth there.
   */
  isUnderWay = false;

  setUnderWay(isUnderWay = false) {
    this.isUnderWay = isUnderWay;
    this.notify();
  }
}

export const accountSwitch = new AccountSwitch();
