/*
 * Fills BalanceLimitForm with the texts for withdrawals and puts an alert between its button and
 * the controller. Cancelling has no action, so nothing is set then.
 */
import type { Decimal } from "decimal.js";
import { showAlert } from "@/core/feedback/showAlert";
import type { InputFormatter } from "@/core/formats/amountInputFormatters";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { BalanceLimitController } from "../BalanceLimitController";
import { BalanceLimitForm } from "./BalanceLimitForm";

const textOf = (key: string) => translate(`USER.USER_PAGE.DEPOSIT_LIMITS.TAB.WITHDRAWAL.${key}`);

/** Accepts amounts up to 999,999.99. A higher limit that was set elsewhere can still be shortened. */
const sixDigits: InputFormatter = (before, after) =>
  /^\d{7}/.test(after.text) && after.text.length >= before.text.length ? before : after;

export function WithdrawalLimitTab() {
  const controller = useController(BalanceLimitController);
  // The alert holds on to the amount it was opened with, so that is what gets set.
  const ask = (amount: Decimal) =>
    showAlert(textOf("CONFIRM.TITLE"), {
      subtitle: textOf("CONFIRM.SUBTITLE"),
      primaryAction: {
        label: textOf("CONFIRM.CONFIRM_BUTTON"),
        style: "ok",
        onPressed: () => controller.setWithdrawalLimit(amount),
      },
      lastAction: { label: textOf("CONFIRM.CANCEL_BUTTON"), style: "cancel" },
    });
  // With `sixDigits`, a seventh digit after 123456 is turned down, while 12345678 can be cut to
  // 1234567, because the text gets shorter.
  return (
    <BalanceLimitForm
      header={textOf("HEADER")}
      policy={textOf("POLICY")}
      label={textOf("TEXT_FIELD.LABEL")}
      note={textOf("TEXT_FIELD.DESCRIPTION")}
      button={textOf("BUTTON.TITLE")}
      formatters={[sixDigits]}
      onSave={ask}
    />
  );
}
