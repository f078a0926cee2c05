/*
 * Builds the short line about limits and costs under a method's name. The bounds for the direction
 * are read by readLimit and worded by describeRange; then a fee for deposits or a processing time
 * for withdrawals may follow. Parts without content are dropped before joining, so an unlimited,
 * free method gives an empty string.
 */
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatAmountIfEnabled } from "@/core/formats/formatAmountIfEnabled";
import { translate } from "@/core/localization/translate";
import { readLimit } from "../payments/amountBounds";
import type { PaymentDirection, PaymentLimits } from "../payments/PaymentSystemModel";

/** "10–5000 € · fee 2 %": what a player wants to know before choosing a method. */
export function describeLimits(info: PaymentLimits, direction: PaymentDirection): string {
  const isDeposit = direction === "deposit";
  const lowest = readLimit(isDeposit ? info.minDeposit : info.minWithdraw);
  const highest = readLimit(isDeposit ? info.maxDeposit : info.maxWithdraw);
  const parts = [describeRange(lowest, highest)];
  // With a minimum of 10, a maximum of 5000 and the fee "0", isSaid is false and the line is just
  // "10–5000 €".
  if (isDeposit && isSaid(info.depositFee)) {
    parts.push(translate("WALLET.PAYMENT_METHOD.FEE", { fee: info.depositFee }));
  }
  if (!isDeposit && isSaid(info.withdrawProcessTime)) parts.push(info.withdrawProcessTime);
  return parts.filter(Boolean).join(" · ");
}

/** Whether a text from the CMS names a fee or a processing time. "0" means that there's none. */
export const isSaid = (text: string): boolean => !["", "0"].includes(text.trim());

type Limit = ReturnType<typeof readLimit>;

/**
 * A bound that is missing counts as no limit on that side: both give a range, one gives "from" or
 * "up to", none gives an empty text.
 */
function describeRange(lowest: Limit, highest: Limit): string {
  const format = formatAmountIfEnabled;
  // The symbol is added once, behind the range. The range isn't a number itself, hence numericOnly
  // is off.
  if (lowest && highest) {
    return appendCurrencySymbol(`${format(lowest)}–${format(highest)}`, { numericOnly: false });
  }
  if (lowest) {
    return translate("WALLET.PAYMENT_METHOD.FROM", {
      amount: appendCurrencySymbol(format(lowest)),
    });
  }
  if (!highest) return "";
  return translate("WALLET.PAYMENT_METHOD.UP_TO", {
    amount: appendCurrencySymbol(format(highest)),
  });
}
