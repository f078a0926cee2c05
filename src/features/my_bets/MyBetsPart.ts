import type { Backend } from "@/core/backend/Backend";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { MyBetsController } from "./MyBetsController";

/**
 * Something that players do with their bets. It lives as long as the controller and notifies of its
 * own state only. Whatever changes a bet asks for the list anew: `this.myBets.reload()`.
 */
export abstract class MyBetsPart extends ChangeNotifier {
  /** The other parts aren't there yet while this one is made. */
  constructor(
    protected readonly myBets: MyBetsController,
    protected readonly backend: Backend,
  ) {
    super();
  }

  /** Called once, when all parts are there. */
  start() {}

  /** Nobody is logged in any more: what concerned that player ends. */
  forgetPlayer() {}
}
