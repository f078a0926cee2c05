import { BetslipPart } from "../BetslipPart";
import type { TappedOutcome } from "../BetslipSelection";

/** Bets at once, with a stake that was set before, when the player taps a price. */
export class QuickBet extends BetslipPart {
  /** Whether it takes the tap. Otherwise the outcome goes into the slip. */
  takeTap(_tapped: TappedOutcome): boolean {
    return false;
  }
}
