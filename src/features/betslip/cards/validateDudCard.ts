import { Decimal } from "decimal.js";
import type { BetslipContext } from "../BetslipContext";
import { hasInvalidCounterOffer } from "./counterOffer";
import {
  amountToPay,
  awaitsOdds,
  type DudCard,
  isBuilt,
  isCardValid,
  type Problem,
} from "./DudCard";
import { isSwitchOn } from "./switchers";
import { validateCardSelections } from "./validateCardSelections";
import { validateStake } from "./validateStake";

/** Returns the card with its problems, if it has any. */
export function validateDudCard(context: BetslipContext, card: DudCard): DudCard {
  // A free bet needs no stake. One that stayed would be paid with the player's own money as soon as the
  // free bet is used up.
  const stake = isSwitchOn(card, "freeDudSwitcher") ? "" : card.stake;
  return {
    ...card,
    stake,
    selectionsProblem:
      validateCardSelections(card.type, card.selections) ??
      findBadOffer(card) ??
      // A bet of the bet builder can't replace a placed bet: the player would end up with both.
      (isBuilt(card) && card.edited ? { key: "COUPON.OUTCOMES_CANNOT_BE_COMBINED" } : undefined) ??
      (awaitsOdds(card) ? { key: "" } : undefined),
    stakeProblem: stake === "" ? undefined : validateStake(context, card),
  };
}

const findBadOffer = (card: DudCard): Problem | undefined =>
  hasInvalidCounterOffer(card) ? { key: "COUPON.SELECTIONS_HAS_INVALID_COUNTER_OFFER" } : undefined;

/** A problem with all cards together: the balance may cover each one, but not their sum. */
export function validateDudCards(
  { balance, sportBonus, bonusMoney }: BetslipContext,
  cards: readonly DudCard[],
): Problem | undefined {
  const valid = cards.filter(isCardValid);
  const sums = { bonus: new Decimal(0), main: new Decimal(0), other: new Decimal(0) };
  for (const card of valid) {
    const purse = isSwitchOn(card, "bonusMoneySwitcher")
      ? "bonus"
      : isBuilt(card) || isSwitchOn(card, "targetBalanceSwitcher")
        ? "main"
        : "other";
    sums[purse] = sums[purse].plus(amountToPay(card));
  }
  if (sums.bonus.gt(bonusMoney)) return { key: "COUPON.NOT_ENOUGH_BONUS_MONEY" };
  if (sums.main.gt(balance) || sums.other.gt(sportBonus.plus(balance).minus(sums.main))) {
    return { key: "COUPON.NOT_ENOUGH_USER_BALANCE" };
  }
  return valid.length === 0 ? { key: "COUPON.THERE_ARE_NO_VALID_BETS_TO_PLACE" } : undefined;
}
