/*
 * Finds the first thing wrong with a card's stake: too low, too high for the chosen profit boost,
 * or more than the balance that would pay for it. The lower limits and the boost look at the total
 * including the value of a replaced bet, whereas the balance check looks only at what is still to
 * be paid. Which balance that is depends on the card's switches, and on the amount if none of them
 * decides.
 */
import type { Decimal } from "decimal.js";
import { minStakeForCurrency } from "@/core/backend/minStakeForCurrency";
import { partnerConfig } from "@/core/backend/PartnerConfig";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { convertAmountToCurrency } from "@/core/formats/convertAmountToCurrency";
import { currencySymbol } from "@/core/formats/currencySymbol";
import { formatAmount } from "@/core/formats/formatAmount";
import { formatAmountIfEnabled } from "@/core/formats/formatAmountIfEnabled";
import type { BetslipContext } from "../BetslipContext";
import { isCounterOffer } from "./counterOffer";
import { amountToPay, type DudCard, isBuilt, type Problem, totalStake } from "./DudCard";
import { formatMinStake } from "./formatMinStake";
import { chosenBonusItem, isSwitchOn } from "./switchers";

/** What's wrong with the stake that was entered. */
export function validateStake(context: BetslipContext, card: DudCard): Problem | undefined {
  // If the card replaces a placed bet, that bet's value is part of the stake, but isn't taken from the
  // balance.
  const total = totalStake(card).plus(card.edited?.cashOutAmount ?? 0);
  // The order decides which message the player sees, since `??` stops at the first problem.
  return (
    findTooLow(card, total) ??
    findTooHighForBoost(card, total) ??
    findTooHighForBalance(context, card)
  );
}

/**
 * Checks the minimum for asked prices first, then the minimum for each combination, then that for
 * the whole bet.
 */
function findTooLow(card: DudCard, total: Decimal): Problem | undefined {
  const minOffer = isCounterOffer(card) ? minimumCounterOffer() : undefined;
  if (minOffer?.gt(total)) {
    const minSum = formatAmountIfEnabled(minOffer);
    return tooLow("MIN_DUD_ERROR", minSum, currencySymbol());
  }
  const min = minStakeForCurrency();
  // Each combination must reach the minimum by itself. With a minimum of 100, a total of 240 over
  // 3 bets is refused, since each gets only 80.
  if (card.betCount > 1 && total.div(card.betCount).lt(min)) {
    return tooLow("MIN_SUB_DUD_ERROR", appendCurrencySymbol(formatMinStake()));
  }
  return total.lt(min) ? tooLow("MIN_DUD_ERROR", withSymbol(min)) : undefined;
}

/**
 * `currency` stays empty where `minSum` already contains the symbol, so that it isn't written
 * twice.
 */
const tooLow = (name: string, minSum: string, currency = ""): Problem => ({
  key: `COUPON.VALIDATION.${name}`,
  arguments: { minSum, currency },
});

const withSymbol = (amount: Decimal) =>
  appendCurrencySymbol(formatAmount(amount, { truncate: false }));

/** The smallest stake for which players can ask for other prices. */
export function minimumCounterOffer(): Decimal {
  const { minimumOfferAmount, currency } = partnerConfig();
  return convertAmountToCurrency(minimumOfferAmount, { currency });
}

function findTooHighForBoost(card: DudCard, total: Decimal): Problem | undefined {
  const bonus = chosenBonusItem(card);
  const max = bonus?.switcher === "profitBoosterSwitcher" ? bonus.maxDudAmount : undefined;
  // A maximum of 0 means no limit, and a stake equal to the maximum is still accepted.
  const isTooHigh = max?.gt(0) && max.lt(total);
  return isTooHigh ? { key: "COUPON.DUD_AMOUNT_LARGER_THEN_PROFIT_BOOST" } : undefined;
}

function findTooHighForBalance(context: BetslipContext, card: DudCard): Problem | undefined {
  const balance = balanceForCard(context, card);
  // Also leaves here for guests: their balance is `undefined`, so the comparison gives
  // `undefined`, too. A balance that is exactly used up is enough.
  if (!balance?.lt(amountToPay(card))) return undefined;
  if (!isSwitchOn(card, "bonusMoneySwitcher")) {
    return { key: "COUPON.QUICK_DUD2.NOT_ENOUGH_DIALOG.SUB_TITLE" };
  }
  return {
    key: "COUPON.NOT_ENOUGH_BONUS_MONEY_ERROR",
    discreetKey: "COUPON.NOT_ENOUGH_BONUS_MONEY",
    arguments: {
      currentBalance: formatAmountIfEnabled(balance),
      currencySymbol: currencySymbol(),
    },
  };
}

/** The balance that the card would be paid from; `undefined` for guests, who can try out any stake. */
export function balanceForCard(context: BetslipContext, card: DudCard): Decimal | undefined {
  const { isLoggedIn, balance, sportBonus } = context;
  if (!isLoggedIn) return undefined;
  const bonus = findChosenBonus(context, card);
  // A `Decimal` is an object and so truthy even at 0: an empty bonus balance that was chosen is
  // returned, and the main balance doesn't step in for it.
  if (bonus) return bonus;
  if (isBuilt(card) || isSwitchOn(card, "targetBalanceSwitcher")) return balance;
  // With a sport bonus of 20 and a balance of 100, a payment of 15 is measured against 20, and one
  // of 30 against 100. The two aren't added up for a single card.
  return amountToPay(card).lte(sportBonus) ? sportBonus : balance;
}

/** The bonus balance that the player has chosen to pay with, if any. */
export function findChosenBonus(
  { sportBonus, bonusMoney }: BetslipContext,
  card: DudCard,
): Decimal | undefined {
  // Bonus money wins if both switches are on.
  if (isSwitchOn(card, "bonusMoneySwitcher")) return bonusMoney;
  return isSwitchOn(card, "useTheOnlyBonusBalanceSwitcher") ? sportBonus : undefined;
}
