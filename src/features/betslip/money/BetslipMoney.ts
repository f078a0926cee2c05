import { BetslipPart } from "../BetslipPart";

/** The bonus that applies to the slip, and what each of its bets would pay. */
export class BetslipMoney extends BetslipPart {}
