import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { walletValues } from "@/core/brand/walletValues";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { verifyAction } from "../payments/verifyAction";

/** Error: the player has to verify their identity first. */
const restricted = "ClientRestrictedForActionWithdraw";

/** Shows why a withdrawal failed. */
export function showWithdrawalError({ data, errorText }: CustomCorvexAnswer) {
  const leadsOn = data.message === restricted && walletValues.leadsFromWithdrawalToVerification;
  showAlert(translate("WALLET.WITHDRAWAL_REQUEST.WITHDRAW_ERROR"), {
    style: "destructive",
    isError: true,
    result: { outcome: "refused" },
    subtitle: `${errorText} ${translate("WALLET.WITHDRAWAL_REQUEST.NOTHING_PAID_OUT")}`.trim(),
    ...(leadsOn && {
      primaryAction: verifyAction(),
      lastAction: {
        label: translate("WALLET.WITHDRAWAL_REQUEST.CANCEL_BUTTON"),
        style: "cancel",
      },
    }),
  });
}

/** Shown if a withdrawal has a fee that the player couldn't be asked to accept. */
export const showFeeUnknown = () =>
  showAlert(translate("WALLET.WITHDRAWAL_REQUEST.FEE_UNKNOWN.TITLE"), {
    style: "warning",
    subtitle: translate("WALLET.WITHDRAWAL_REQUEST.FEE_UNKNOWN.TEXT"),
  });
