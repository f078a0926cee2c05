import { ChangeNotifier } from "@/core/state/ChangeNotifier";

/** Whether the player is on the way from one of their accounts to another, in another currency. */
export class AccountSwitch extends ChangeNotifier {
  /**
   * From the wish until the other account's profile is there. Until then no money moves: nobody knows
   * from which balance it would, or what an amount is worth there.
   */
  isUnderWay = false;

  setUnderWay(isUnderWay = false) {
    this.isUnderWay = isUnderWay;
    this.notify();
  }
}

export const accountSwitch = new AccountSwitch();
