import { Decimal } from "decimal.js";
import { partnerConfig } from "@/core/backend/PartnerConfig";
import type { DudRecord } from "@/core/bets/DudRecord";
import { showStakeTaxAlert, showTaxOnWinAlert } from "./taxAlerts";

/** One line of what a placed bet costs and brings. */
export interface DudAmount {
  /** A text key. */
  readonly label: string;
  /** Nothing where the backend didn't tell. */
  readonly amount: Decimal | undefined;
  /** Tells more about it. */
  readonly explain?: () => void;
  /** The player has got it. */
  readonly isWon?: boolean;
  /** It isn't what the player looks for, even as the last one. */
  readonly isAside?: boolean;
  /** How tests find the amount, given as it's written. */
  readonly testIdOf?: (amount: string) => string;
}

const nothing = new Decimal(0);

/** What a placed bet costs and brings, the most important last. */
export function listDudAmounts(bet: DudRecord): readonly DudAmount[] {
  const { amount, remainingStake, bonus, cashOutHistoryTotal, isStartingPrice, isSettled } = bet;
  const tax = (bet.isOpen ? bet.possibleTaxAmount : bet.taxAmount) ?? nothing;
  const hasBonus = bonus !== undefined && !bonus.isZero();
  const possibleWin = (label: string) => afterTax(label, bet.possibleWin, tax);
  const lines: readonly (DudAmount | false)[] = [
    { ...describeStake("COUPON.DUD_CARD.DUD", bet), testIdOf: () => "DudInfo_Stake_value" },
    remainingStake?.gt(0) === true &&
      !remainingStake.eq(amount) && {
        label: "COUPON.DUD_CARD.REMAINING_STAKE",
        amount: remainingStake,
      },
    !isSettled && !hasBonus && !isStartingPrice && possibleWin("COUPON.DUD_CARD.POSSIBLE_WINNINGS"),
    hasBonus && { label: "COUPON.TOTAL_BONUS", amount: bonus },
    hasBonus && !isStartingPrice && possibleWin("COUPON.FINAL_POSSIBLE_WINNINGS"),
    cashOutHistoryTotal.gt(0) && {
      label: "COUPON.DUD_CARD.CASHOUT",
      amount: cashOutHistoryTotal,
      // The rest of the bet goes on.
      isAside: bet.isOpen,
    },
    isSettled && bet.status !== "cashedOut" && describeWin("COUPON.DUD_CARD.WIN", bet, tax),
  ];
  return lines.filter((line) => line !== false);
}

/** The same for a bet that was built in the bet builder. Its provider may tell only one of the taxes. */
export function listBuilderAmounts(bet: DudRecord): readonly DudAmount[] {
  const { isOpen, possibleTaxAmount, taxAmount, possibleWin } = bet;
  const tax =
    (isOpen ? (possibleTaxAmount ?? taxAmount) : (taxAmount ?? possibleTaxAmount)) ?? nothing;
  return [
    {
      ...describeStake("DUD_BUILDER.DUD_CARD.DUD", bet),
      testIdOf: (amount) => `DudBuilderDudCard_STAKE_${amount}`,
    },
    isOpen
      ? afterTax("DUD_BUILDER.DUD_CARD.POSSIBLE_WINNINGS", possibleWin, tax)
      : {
          ...describeWin("DUD_BUILDER.DUD_CARD.WIN", bet, tax),
          testIdOf: (amount) => `DudBuilderDudCard_WIN_${amount}`,
        },
  ];
}

const describeStake = (label: string, bet: DudRecord): DudAmount => ({
  label,
  amount: bet.amount,
  explain: partnerConfig().taxIntegrationType === 0 ? undefined : () => showStakeTaxAlert(bet),
});

const describeWin = (label: string, { payout }: DudRecord, tax: Decimal): DudAmount =>
  payout?.gt(0) ? { ...afterTax(label, payout, tax), isWon: true } : { label, amount: payout };

const afterTax = (label: string, win: Decimal | undefined, tax: Decimal): DudAmount => ({
  label,
  amount: win?.minus(tax),
  explain: win?.gt(0) && tax.gt(0) ? () => showTaxOnWinAlert(win, tax) : undefined,
});
