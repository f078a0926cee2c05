import type { Command, JsonObject } from "@/core/backend/protocol";
import { dudTypes } from "@/core/bets/dudTypes";
import { runningPlatform } from "@/core/platform/runningPlatform";
import type { BetslipContext } from "../BetslipContext";
import { selectionOdds } from "../BetslipSelection";
import { amountToPay, type DudCard, isBuilt, totalStake } from "../cards/DudCard";
import { chosenBonusItem, isSwitchOn } from "../cards/switchers";
import { oddsOnCard } from "../cards/totalOdds";

/**
 * A bet in the format of "create_bets". Prices are those that the player saw; `AcceptTypeId` says
 * whether changed ones are accepted.
 */
export interface CreateDudRequestItem extends JsonObject {
  readonly Type: number;
  readonly AcceptTypeId: number;
  readonly OddType: number;
  readonly EachWay: boolean;
  readonly IsFreeDudMoney: boolean;
  readonly Events: readonly { readonly SelectionId: number; readonly Coeficient: number }[];
  readonly IsSuperDud: boolean;
  readonly Amount: number;
  readonly SystemMinCount?: number;
  /** The id of the free bet or boost. */
  readonly ClientBonusId?: number;
  readonly PredefinedMultipleId?: string;
  /** Whether it's paid from the sport bonus. */
  readonly IsBonusMoney: boolean;
  /** What the player adds to the value of the replaced bet. */
  readonly AdditionalAmount?: number;
  readonly OldDudId?: number;
}

/** Values of `AcceptTypeId` for bets on whose price the bookmaker decides. */
const [superDudAccept, counterOfferAccept] = [-1, 3];

/** With each way, `Amount` is the stake of one half: the backend doubles it. */
export function buildCreateDudRequestItem(
  card: DudCard,
  { oddsMode, oddsFormat, sportBonus }: BetslipContext,
): CreateDudRequestItem {
  const { type, isSuperDud, minSize, selections, edited, predefinedMultiple } = card;
  const stake = totalStake(card);
  const bonus = chosenBonusItem(card);
  const isEachWay = isSwitchOn(card, "eachWaySwitcher");
  const paysFromBonus =
    isSwitchOn(card, "useTheOnlyBonusBalanceSwitcher") ||
    stake.times(isEachWay ? 2 : 1).lte(sportBonus);
  const replaced = edited?.cashOutAmount.gt(0) ? edited.cashOutAmount : undefined;
  const usualAccept = isSuperDud ? superDudAccept : oddsMode;
  return {
    Type: dudTypes[type].code,
    AcceptTypeId: isSwitchOn(card, "counterOfferSwitcher") ? counterOfferAccept : usualAccept,
    OddType: oddsFormat,
    EachWay: isEachWay,
    IsFreeDudMoney: isSwitchOn(card, "bonusMoneySwitcher"),
    Events: selections.map((selection) => ({
      SelectionId: selection.eventId,
      // -1: a starting price, not known yet.
      Coeficient: oddsOnCard(card, selection)?.toNumber() ?? -1,
    })),
    IsSuperDud: isSuperDud,
    Amount: (replaced ?? stake).toNumber(),
    ...(dudTypes[type].code === dudTypes.system.code && { SystemMinCount: minSize }),
    ...(bonus && { ClientBonusId: bonus.id }),
    ...(predefinedMultiple && { PredefinedMultipleId: predefinedMultiple.id }),
    IsBonusMoney: !isSwitchOn(card, "targetBalanceSwitcher") && paysFromBonus,
    ...(replaced && { AdditionalAmount: stake.toNumber() }),
    ...(edited && { OldDudId: edited.dudId }),
  };
}

/** The bets of the slip. Sport bonus that pays for one of them is no longer available to the next. */
export function buildCreateBets(
  cards: readonly DudCard[],
  context: BetslipContext,
): readonly JsonObject[] {
  let { sportBonus } = context;
  return cards.map((card) => {
    // Bets of the bet builder have a format of their own.
    if (isBuilt(card)) return buildDudBuilderDud(card);
    const bet = buildCreateDudRequestItem(card, { ...context, sportBonus });
    if (bet.IsBonusMoney && !bet.IsFreeDudMoney) sportBonus = sportBonus.minus(amountToPay(card));
    return bet;
  });
}

export const createBetsEnvelope = (bets: readonly JsonObject[], rid = "CREATE_BETS"): Command => ({
  command: "create_bets",
  params: { bets },
  rid,
});

/** The backend's codes for our apps. */
const sources = { android: 102, ios: 103 } as const;

/**
 * Value of `AcceptTypeId`. The backend sets the combined price, so the player accepts the one at the
 * time of placing.
 */
const acceptAny = 2;

/** A bet with outcomes combined by the bet builder, and possibly others. */
const buildDudBuilderDud = (card: DudCard): JsonObject => ({
  Source: sources[runningPlatform],
  Type: dudTypes[card.type].code,
  AcceptTypeId: acceptAny,
  OddType: 0,
  EachWay: false,
  IsSuperDud: card.isSuperDud,
  Amount: totalStake(card).toNumber(),
  Events: card.selections.map((selection) => {
    const { eventId: SelectionId, gameId, name = "" } = selection;
    const odds = card.matchOdds.get(gameId);
    return odds
      ? {
          Coeficient: odds.toNumber(),
          SelectionId,
          DudBuilderMatchId: gameId,
          SelectionName: name,
        }
      : { SelectionId, Coeficient: selectionOdds(selection)?.toNumber() ?? -1 };
  }),
});
