import { BetslipPart } from "../BetslipPart";

/** The code under which others find the same bets, and the bets of such a code. */
export class BetslipBooking extends BetslipPart {}
