import { Decimal } from "decimal.js";
import { minStakeForCurrency } from "@/core/backend/minStakeForCurrency";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatAmount } from "@/core/formats/formatAmount";
import type { BetslipContext } from "../BetslipContext";
import { type DudCard, isCardValid, type Problem, totalStake } from "./DudCard";
import { isSwitchOn } from "./switchers";

/** The card with what keeps it from being placed, if anything does. */
export function validateDudCard(context: BetslipContext, card: DudCard): DudCard {
  return {
    ...card,
    selectionsProblem: validateCardSelections(card),
    stakeProblem: card.stake === "" ? undefined : validateStake(context, card),
  };
}

function validateCardSelections({ selections }: DudCard): Problem | undefined {
  const isBroken = selections.some(({ broken }) => broken);
  return isBroken ? { key: "COUPON.SELECTIONS_HAS_BROKEN_EVENTS" } : undefined;
}

function validateStake(context: BetslipContext, card: DudCard): Problem | undefined {
  const total = totalStake(card);
  const least = minStakeForCurrency();
  if (total.lt(least)) {
    const minSum = appendCurrencySymbol(formatAmount(least, { truncate: false }));
    return { key: "COUPON.VALIDATION.MIN_DUD_ERROR", arguments: { minSum, currency: "" } };
  }
  if (balanceForCard(context, card)?.lt(total)) {
    return { key: "COUPON.QUICK_DUD2.NOT_ENOUGH_DIALOG.SUB_TITLE" };
  }
  return undefined;
}

/** The money that would pay for the card. A guest has none, but may try out stakes. */
export function balanceForCard(context: BetslipContext, card: DudCard): Decimal | undefined {
  const { isLoggedIn, balance, sportBonus, bonusMoney } = context;
  if (!isLoggedIn) return undefined;
  if (isSwitchOn(card, "bonusMoneySwitcher")) return bonusMoney;
  if (isSwitchOn(card, "targetBalanceSwitcher")) return balance;
  if (isSwitchOn(card, "useTheOnlyBonusBalanceSwitcher")) return sportBonus;
  return totalStake(card).lte(sportBonus) ? sportBonus : balance;
}

/** What keeps the cards from being placed together: each may be covered, and all of them not. */
export function validateDudCards(
  { balance, sportBonus, bonusMoney }: BetslipContext,
  cards: readonly DudCard[],
): Problem | undefined {
  const valid = cards.filter(isCardValid);
  const sums = { bonus: new Decimal(0), main: new Decimal(0), other: new Decimal(0) };
  for (const card of valid) {
    if (isSwitchOn(card, "freeDudSwitcher")) continue;
    const purse = isSwitchOn(card, "bonusMoneySwitcher")
      ? "bonus"
      : isSwitchOn(card, "targetBalanceSwitcher")
        ? "main"
        : "other";
    sums[purse] = sums[purse].plus(totalStake(card));
  }
  if (sums.bonus.gt(bonusMoney)) return { key: "COUPON.NOT_ENOUGH_BONUS_MONEY" };
  if (sums.main.gt(balance) || sums.other.gt(sportBonus.plus(balance).minus(sums.main))) {
    return { key: "COUPON.NOT_ENOUGH_USER_BALANCE" };
  }
  return valid.length === 0 ? { key: "COUPON.THERE_ARE_NO_VALID_BETS_TO_PLACE" } : undefined;
}
