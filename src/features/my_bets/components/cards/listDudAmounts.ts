import { Decimal } from "decimal.js";
import { partnerConfig } from "@/core/backend/PartnerConfig";
import type { DudRecord } from "@/core/bets/DudRecord";
import { showStakeTaxAlert, showTaxOnWinAlert } from "./taxAlerts";

/** A row of the costs and win of a placed bet. */
export interface DudAmount {
  /** A text key. */
  readonly label: string;
  /** `undefined` if the backend didn't send it. */
  readonly amount: Decimal | undefined;
  readonly explain?: () => void;
  /** Money that the player has won. */
  readonly isWon?: boolean;
  /** Never highlighted, even in the last row. */
  readonly isAside?: boolean;
  /** The `testID` for the formatted amount. */
  readonly testIdOf?: (amount: string) => string;
}

const nothing = new Decimal(0);

/** The costs and win of a placed bet, with the most important amount last. */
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
      // Not highlighted after a partial cash-out, since the rest of the bet is still open.
      isAside: bet.isOpen,
    },
    isSettled && bet.status !== "cashedOut" && describeWin("COUPON.DUD_CARD.WIN", bet, tax),
  ];
  return lines.filter((line) => line !== false);
}

/** `listDudAmounts` for a bet of the bet builder. Its provider may send only one of the two taxes. */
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
