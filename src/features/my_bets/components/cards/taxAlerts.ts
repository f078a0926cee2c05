/*
 * Builds the two alerts that explain tax on a placed bet: one for tax taken from a win, one for
 * tax paid on top of the stake. They only show amounts and change nothing in the bet.
 */
import type { Decimal } from "decimal.js";
import type { DudRecord } from "@/core/bets/DudRecord";
import { showAlert } from "@/core/feedback/showAlert";
import { formatAmount } from "@/core/formats/formatAmount";
import { formatExactly } from "@/core/formats/formatExactly";
import { translate } from "@/core/localization/translate";

/** Shows how much of a win is paid as tax. */
export const showTaxOnWinAlert = (win: Decimal, tax: Decimal) =>
  showAlert(translate("MY_BETS.MY_DUD.TAX_ON_WIN_ALERT.TITLE"), {
    subtitle: translate("MY_BETS.MY_DUD.TAX_ON_WIN_ALERT.DESCRIPTION", {
      potentialWin: formatAmount(win),
      taxOnWin: formatAmount(tax),
    }),
  });

/** Shows how much of the payment was the stake, and how much was tax. */
export function showStakeTaxAlert({ amount, stakeTaxAmount }: DudRecord) {
  // The tax comes on top of the stake: 10 and 2 make 12 paid, and the stake's share is 10 / 12,
  // shown as 0.83. If nothing was paid, the share is 0, since dividing zero by zero would give
  // `NaN`.
  const paid = amount.plus(stakeTaxAmount);
  const share = paid.isZero() ? paid : amount.div(paid);
  const lines = [
    ["COEFICIENT", `${formatAmount(share, { truncate: false, decimals: 2 })} `],
    ["RATE", formatExactly(amount)],
    ["TAX", formatExactly(stakeTaxAmount, 0)],
    ["GROSS_RATE", formatExactly(paid)],
  ];
  showAlert(translate("MY_BETS.MY_DUD.TAX_ALERT.TITLE"), {
    subtitle: lines
      .map(([name, value]) => `${translate(`MY_BETS.MY_DUD.TAX_ALERT.${name}`)} - ${value}`)
      .join("\n"),
  });
}
