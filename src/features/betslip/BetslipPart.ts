import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { BetslipController } from "./BetslipController";

/**
 * A part of the betslip, which lives as long as the slip. It notifies of its own state only, and hears
 * of the others' by listening to them: `this.own(this.betslip.cards.addListener(…))` in `start`.
 */
export abstract class BetslipPart extends ChangeNotifier {
  /** The other parts aren't there yet while this one is made. */
  constructor(protected readonly betslip: BetslipController) {
    super();
  }

  /** Called once, when all parts are there. */
  start() {}
}
