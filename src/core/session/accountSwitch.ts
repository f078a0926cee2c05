import { ChangeNotifier } from "@/core/state/ChangeNotifier";

/** Whether the player is switching to another of their accounts, in another currency. */
export class AccountSwitch extends ChangeNotifier {
  /**
   * True from the tap until the other account's profile has loaded. Unless `isWaiting`, no money moves:
   * nobody knows from which balance it would, or what an amount is worth there.
   */
  isUnderWay = false;
  /**
   * True while the switch waits for earlier orders. Until it goes on, others can follow, such as the yes to
   * the bookmaker's offer.
   */
  isWaiting = false;
  /** Orders without an outcome yet, each with its player's id. A switch waits for the player's own. */
  readonly orders = new Map<symbol, string>();

  setUnderWay(isUnderWay = false) {
    this.isUnderWay = isUnderWay;
    this.isWaiting = false;
    this.notify();
  }
}

export const accountSwitch = new AccountSwitch();
