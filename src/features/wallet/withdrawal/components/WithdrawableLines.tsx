/*
 * Lists the sums behind a withdrawal as rows, ending with the amount that can be withdrawn as the
 * total. The figures come from `WithdrawalController`, and the minimum from the payment method
 * that is chosen at the moment. Brand values decide whether the rows for the unplayed amount and
 * its fee are there. In incognito mode, the amounts pass through `hide`, and the total keeps its
 * neutral label.
 */
import type { Decimal } from "decimal.js";
import { StyleSheet, View } from "react-native";
import { walletValues } from "@/core/brand/walletValues";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatAmount } from "@/core/formats/formatAmount";
import { formatExactly } from "@/core/formats/formatExactly";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { IncognitoController } from "@/page_frame/IncognitoController";
import { useHiddenText } from "@/page_frame/useHiddenText";
import { AmountRow } from "@/ui_kit/rows/AmountRow";
import { usePaymentBalance } from "../../components/usePaymentBalance";
import { readLimit } from "../../payments/amountBounds";
import { WithdrawalController } from "../WithdrawalController";

const textOf = (name: string) => translate(`WALLET.WITHDRAWAL_REQUEST.${name}`);

/** The balance, the part of it that must be played first, and the amount that can be withdrawn. */
export function WithdrawableLines() {
  const kind = useController(WithdrawalController, (it) => it.balance);
  // Each of these may be undefined, and its row then shows "---" in place of a number.
  const { limit, unplayedAmount, unplayedFee, feePercentage } = useController(
    WithdrawalController,
    (it) => it.withdrawable,
  );
  const { chosen } = useController(WithdrawalController);
  // `chosen` is a notifier of its own, so it needs its own subscription: the minimum then follows
  // a change of method.
  const min = readLimit(useNotifier(chosen, ({ system }) => system?.info.minWithdraw ?? ""));
  // The label of the total depends on this as well as on the amounts. With a limit of 5 and a
  // minimum of 10, the total is labelled "FREE_SO_FAR", which would give away in incognito mode
  // that the amount is small. A limit of 0, or one equal to the minimum, keeps the usual label.
  const isHidden = useController(IncognitoController, (it) => it.isIncognito);
  // What can be withdrawn is less than the method's minimum.
  const isTooLittle = !isHidden && limit?.gt(0) && min?.gt(limit);
  const hide = useHiddenText();
  const balance = usePaymentBalance(kind);
  // A `Decimal` is an object and therefore truthy even at zero, so an amount of 0 is formatted as
  // a number, and only a missing one becomes dashes.
  const format = (amount: Decimal | undefined) =>
    hide(
      amount
        ? appendCurrencySymbol(formatAmount(amount, { isGrouped: true }), { numericOnly: false })
        : "---",
    );
  return (
    <View style={styles.lines}>
      <AmountRow
        label={textOf(kind === "casino" ? "BALANCE_CASINO" : "BALANCE")}
        amount={balance}
      />
      {walletValues.showsUnplayedAmount && (
        <AmountRow
          label={textOf("UNPLAYED_AMOUNT")}
          info={textOf("UNPLAYED_AMOUNT_INFO")}
          amount={format(unplayedAmount)}
        />
      )}
      {walletValues.showsUnplayedFee && (
        <>
          <AmountRow label={textOf("UNPLAYED_AMOUNT_FEE")} amount={format(unplayedFee)} />
          <AmountRow
            label={textOf("UNPLAYED_AMOUNT_PERCENTAGE")}
            amount={feePercentage ? `${formatExactly(feePercentage, 0)} %` : "---"}
          />
        </>
      )}
      <AmountRow
        isTotal
        label={textOf(isTooLittle ? "FREE_SO_FAR" : "WITHDRAWABLE_AMOUNT")}
        amount={format(limit)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ lines: { paddingHorizontal: 8 } });
