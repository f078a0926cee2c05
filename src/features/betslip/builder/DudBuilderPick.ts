/*
 * Turns a betslip selection into the form in which bet builder requests name an outcome, with
 * defaults for an absent name, market or type.
 */
import type { BetslipSelection } from "../BetslipSelection";

/** An outcome as the bet builder's requests name it. */
export type DudBuilderPick = {
  readonly SelectionId: number;
  readonly SelectionName: string;
  readonly MarketId: number;
  readonly SelectionTypeId: number;
  readonly HomeValue?: number;
  readonly AwayValue?: number;
};

export function toDudBuilderPick(selection: BetslipSelection): DudBuilderPick {
  const { eventId, name = "", marketId = 0, typeId = 0, homeValue, awayValue } = selection;
  // A value of 0 counts as present; if either is undefined, both are left out.
  const hasValues = homeValue !== undefined && awayValue !== undefined;
  return {
    SelectionId: eventId,
    SelectionName: name,
    MarketId: marketId,
    SelectionTypeId: typeId,
    ...(hasValues && { HomeValue: homeValue, AwayValue: awayValue }),
  };
}
