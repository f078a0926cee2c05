/*
 * Turns the error code and text of a refused deposit into a destructive alert, and adds buttons to
 * it for certain codes.
 */
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { verifyAction } from "../payments/verifyAction";

/** Error codes for which the alert offers to verify the player's identity. */
const unprovedCodes = ["2446", "MaxDepositAmount"];

export function showDepositError({ errorCode, errorText }: CustomCorvexAnswer) {
  // The whole code must match, including case: "2446" adds the verify and OK buttons, while
  // "24460" gives false, which spreads to nothing.
  const isRestricted = unprovedCodes.includes(errorCode);
  showAlert(translate("WALLET.DEPOSIT.DEPOSIT_ERROR"), {
    style: "destructive",
    isError: true,
    result: { outcome: "refused" },
    subtitle: `${errorText} ${translate("WALLET.DEPOSIT.NOTHING_CHARGED")}`.trim(),
    ...(isRestricted && {
      primaryAction: verifyAction("WALLET.VERIFICATION_WIDGET.VERIFY_BUTTON"),
      lastAction: { label: "OK", style: "ok" },
    }),
  });
}
