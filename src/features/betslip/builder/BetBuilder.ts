import { BetslipPart } from "../BetslipPart";

/** Outcomes of one game that the backend combines at a price of its own. */
export class BetBuilder extends BetslipPart {}
