import { BetslipPart } from "../BetslipPart";
import type { DudBuilderMatches } from "../cards/dudBuilderGroups";

/** Outcomes of one game that the backend combines at a price of its own. */
export class BetBuilder extends BetslipPart {
  /** What they pay together. The cards follow it. */
  matches: DudBuilderMatches = new Map();
}
