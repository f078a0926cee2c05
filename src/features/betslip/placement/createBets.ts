import type { Command, JsonMap } from "@/core/backend/protocol";
import type { BetslipContext } from "../BetslipContext";
import { type BetslipSelection, selectionOdds } from "../BetslipSelection";
import { type DudCard, totalStake } from "../cards/DudCard";
import { dudTypeCodes } from "../cards/dudTypes";
import { isSwitchOn } from "../cards/switchers";

/**
 * One bet as the backend takes it, whichever way it was made. Its prices are those that the player
 * saw; `AcceptTypeId` says what to do if they have changed.
 */
export interface CreateDudRequestItem extends JsonMap {
  readonly Type: number;
  readonly AcceptTypeId: number;
  readonly OddType: number;
  readonly EachWay: boolean;
  readonly IsFreeDudMoney: boolean;
  readonly Events: readonly { readonly SelectionId: number; readonly Coeficient: number }[];
  readonly IsSuperDud: boolean;
  readonly Amount: number;
  readonly SystemMinCount?: number;
  /** Whether bonus money pays. */
  readonly IsBonusMoney: boolean;
}

/** The bookmaker decides on the price. */
const superDudAccept = -1;

export function buildCreateDudRequestItem(
  card: DudCard,
  { oddsMode, oddsFormat, sportBonus }: BetslipContext,
): CreateDudRequestItem {
  const { type, isSuperDud, minSize, selections } = card;
  const stake = totalStake(card);
  const paysFromBonus = isSwitchOn(card, "useTheOnlyBonusBalanceSwitcher") || stake.lte(sportBonus);
  return {
    Type: dudTypeCodes[type],
    AcceptTypeId: isSuperDud ? superDudAccept : oddsMode,
    OddType: oddsFormat,
    EachWay: isSwitchOn(card, "eachWaySwitcher"),
    IsFreeDudMoney: isSwitchOn(card, "bonusMoneySwitcher"),
    Events: selections.map(buildEvent),
    IsSuperDud: isSuperDud,
    Amount: stake.toNumber(),
    ...(dudTypeCodes[type] === dudTypeCodes.system && { SystemMinCount: minSize }),
    IsBonusMoney: !isSwitchOn(card, "targetBalanceSwitcher") && paysFromBonus,
  };
}

/** -1: the price is made later. */
const buildEvent = (selection: BetslipSelection) => ({
  SelectionId: selection.eventId,
  Coeficient: selectionOdds(selection)?.toNumber() ?? -1,
});

export const createBetsEnvelope = (
  bets: readonly CreateDudRequestItem[],
  rid = "CREATE_BETS",
): Command => ({ command: "create_bets", params: { bets }, rid });
