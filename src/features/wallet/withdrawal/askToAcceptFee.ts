import { showAppAlertDialog } from "@/core/feedback/showAppAlertDialog";
import { formatAmountWithCurrency } from "@/core/formats/formatAmountWithCurrency";
import { formatExactly } from "@/core/formats/formatExactly";
import { translate } from "@/core/localization/translate";
import type { WithdrawalFeeInfo } from "./WithdrawalFeeInfo";

/** Shows the fee, and asks the player to accept it before anything is paid out. */
export const askToAcceptFee = ({ commissionPercentage: percent, ...fee }: WithdrawalFeeInfo) =>
  showAppAlertDialog(translate("WALLET.WITHDRAWAL_REQUEST.TAX_TITLE"), {
    subtitle: translate("WALLET.WITHDRAWAL_REQUEST.TAX_SUB_TITLE", {
      commissionPercentage: formatExactly(percent),
      transferableAmount: formatAmountWithCurrency(fee.transferableAmount),
      currency: "",
    }),
    answers: [
      {
        label: translate("WALLET.WITHDRAWAL_REQUEST.SUCCESS_BUTTON"),
        style: "constructive",
        isYes: true,
      },
      { label: translate("WALLET.WITHDRAWAL_REQUEST.CANCEL_BUTTON"), style: "cancel" },
    ],
  });
