import { Decimal } from "decimal.js";
import { partnerConfig } from "@/core/backend/PartnerConfig";
import { betslipValues } from "@/core/brand/betslipValues";
import { countsInCents, currencyDecimals } from "@/core/formats/currencyDecimals";
import { hasStartingPrice } from "../BetslipSelection";
import type { DudCard } from "../cards/DudCard";
import { isSwitchOn } from "../cards/switchers";
import { findBonusRules } from "./accumulatorBonus";
import type { BonusTerms } from "./bonusRules";
import { type CardMoney, countMoney } from "./countMoney";

/** A row of the table with the costs and possible win of a bet. */
export interface MoneyRow {
  /** A text key. */
  readonly label: string;
  /** Inserted into the label. */
  readonly percent?: Decimal;
  /** `undefined` while unknown. */
  readonly amount?: Decimal;
  /** The bet is on a starting price, so the row has a text instead of the amount. */
  readonly isKnownAfterRace?: boolean;
  /** The final payout, highlighted as the last row. */
  readonly isTotal?: boolean;
  /** Instead of an amount, the row has a link to the rules of the bonus. */
  readonly leadsToBonusRules?: boolean;
}

/** The rows from the stake to the win. Rows that would add no information are left out. */
export function computeMoneyRows(card: DudCard, terms: BonusTerms): readonly MoneyRow[] {
  const money = countMoney(card, terms);
  const { totalStake, gamingTax, netStake, accumulatorBonus, boost } = money;
  const rows: MoneyRow[] = [];
  const isSeveralBets = card.betCount > 1 || isSwitchOn(card, "eachWaySwitcher");
  if (card.edited || isSeveralBets) {
    rows.push({ label: "COUPON.SYSTEM.TOTAL_STAKE_VALUE_TITLE", amount: totalStake });
  }
  if (gamingTax.gt(0)) {
    const percent = partnerConfig().taxPercent;
    rows.push({ label: "GAMING_TAX_NAME", percent, amount: readLoss(totalStake, netStake) });
    rows.push({ label: "COUPON.NET_DUD_AMOUNT", amount: netStake });
  }
  if (findBonusRules(card, terms).length > 0) {
    rows.push({ label: "COUPON.BONUS_INFORMATION", leadsToBonusRules: true });
  }
  if (accumulatorBonus) {
    const label = card.predefinedMultiple ? "PREDEFINED_MULTIPLE.TOTAL_BONUS" : "ACCUMULATOR_BONUS";
    rows.push({ label, ...accumulatorBonus });
  }
  if (boost.gt(0)) {
    rows.push({ label: "DUD_PARAMETER.PROFIT_BOOSTER.TOTAL_AMOUNT", amount: boost });
  }
  return [...rows, ...listWins(card, money)];
}

function listWins(card: DudCard, { payout, winningsTax }: CardMoney): readonly MoneyRow[] {
  const rows: MoneyRow[] = [];
  if (betslipValues.showsPossibleWin) {
    const isWhole = betslipValues.showsWholeWins && countsInCents();
    const amount = isWhole ? payout?.toDecimalPlaces(0, Decimal.ROUND_HALF_DOWN) : payout;
    const isKnownAfterRace = card.selections.some(hasStartingPrice);
    rows.push({ label: "POTENTIAL_WINNINGS", amount, isKnownAfterRace, isTotal: !winningsTax });
  }
  if (!winningsTax) return rows;
  const { percent, finalPayout } = winningsTax;
  if (!percent.isZero() || !betslipValues.hidesZeroWinningsTax) {
    const amount = payout && readLoss(payout, finalPayout);
    rows.push({ label: "TAX_ON_WINNINGS_NAME", percent, amount });
  }
  rows.push({ label: "TAXED_FINAL_PAYOUT", amount: finalPayout, isTotal: true });
  return rows;
}

/** The tax as the difference of the rounded amounts around it, so that the rows add up on the screen. */
const readLoss = (before: Decimal, after: Decimal): Decimal =>
  cutRest(before).minus(cutRest(after));

const cutRest = (amount: Decimal): Decimal =>
  amount.toDecimalPlaces(currencyDecimals(), Decimal.ROUND_DOWN);
