import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { BetslipController } from "./BetslipController";

/**
 * A part of the betslip that lives as long as the slip. It notifies of its own state only. To follow
 * other parts, it listens to them in `start`: `this.own(this.betslip.cards.addListener(…))`.
 */
export abstract class BetslipPart extends ChangeNotifier {
  /** Don't read other parts here: they may not exist yet. */
  constructor(protected readonly betslip: BetslipController) {
    super();
  }

  /** Called once, when all parts exist. */
  start() {}
}
