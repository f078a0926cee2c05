import type { Backend } from "@/core/backend/Backend";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { MyBetsController } from "./MyBetsController";

/**
 * One of the things that players can do with placed bets, such as cashing out or sharing. It lives as
 * long as the controller and notifies of its own state only. After changing a bet, reload the list:
 * `this.myBets.reload()`.
 */
export abstract class MyBetsPart extends ChangeNotifier {
  /** Don't read other parts here: they may not exist yet. */
  constructor(
    protected readonly myBets: MyBetsController,
    protected readonly backend: Backend,
  ) {
    super();
  }

  /** Called once, when all parts exist. */
  start() {}

  /** Called on logout: stops what is under way for the player. */
  forgetPlayer() {}
}
