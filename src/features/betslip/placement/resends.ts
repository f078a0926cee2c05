import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { partnerConfig } from "@/core/backend/PartnerConfig";
import { betslipValues } from "@/core/brand/betslipValues";
import { siteConfig } from "@/core/config/siteConfig";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import type { BetslipContext } from "../BetslipContext";
import { type DudCard, isCardValid } from "../cards/DudCard";
import { isSwitchOn, type SwitcherParameterModel } from "../cards/switchers";
import { validateDudCard } from "../cards/validateDudCard";
import { hasCardBonus } from "../money/accumulatorBonus";

// Resending bets that the backend has refused. All functions take the cards as sent, since the slip may
// have changed.

type Cards = readonly DudCard[];

/**
 * If the bets were refused only for a missing bonus, returns their cards, changed to be paid from the
 * main balance; otherwise an empty list.
 */
export function payWithoutBonus(
  cards: Cards,
  context: BetslipContext,
  answer: CustomCorvexAnswer,
): Cards {
  const reasons = [answer.errorCode, readJsonPath(answer, ["Data", "Key"], "text")];
  const hasChosenPurse = cards.some(
    (card) =>
      isSwitchOn(card, "targetBalanceSwitcher") ||
      isSwitchOn(card, "useTheOnlyBonusBalanceSwitcher"),
  );
  if (!betslipValues.paysWithoutBonus || !reasons.includes("BonusNotFound") || hasChosenPurse) {
    return [];
  }
  return cards.map((card) => fromMainBalance(context, card)).filter(isCardValid);
}

const mainBalance: SwitcherParameterModel = {
  parameterType: "targetBalanceSwitcher",
  visible: true,
  enabled: true,
};

function fromMainBalance(context: BetslipContext, card: DudCard): DudCard {
  const others = card.switchers.filter(
    ({ parameterType }) => parameterType !== mainBalance.parameterType,
  );
  return validateDudCard(context, { ...card, switchers: [...others, mainBalance] });
}

const stakeLimits = ["2200", "ClientDudStakeLimitError"];

/** Whether bets that were refused for their high stakes can be sent to the bookmaker for review. */
export function canOfferSuperDud(
  cards: Cards,
  { isSuperDudAvailable }: BetslipContext,
  { errorCode }: CustomCorvexAnswer,
): boolean {
  const { superDud } = siteConfig().bettingOptions;
  const isTooMuch = stakeLimits.includes(errorCode) && isSuperDudAvailable && superDud.enabled;
  if (!isTooMuch || cards.some(hasCardBonus)) return false;
  // Refused super bets are only sent again if the player confirms it.
  if (!superDud.confirmation.enabled && cards.some(({ isSuperDud }) => isSuperDud)) return false;
  const { isSuperbetOnLive, isSuperbetOnPrematch } = partnerConfig();
  return cards.every(({ selections }) =>
    selections.every(({ isLive }) => {
      if (isLive === undefined) return isSuperbetOnLive && isSuperbetOnPrematch;
      return isLive ? isSuperbetOnLive : isSuperbetOnPrematch;
    }),
  );
}

export const asSuperDuds = (cards: Cards): Cards =>
  cards.map((card) => ({ ...card, isSuperDud: true }));
