/*
 * Shows the same form as the balance limit's tab, but puts a question between the form and the
 * order. Saving only opens an alert; the amount is sent when the player presses its confirm
 * button, and the cancel button sends nothing.
 */
import type { Decimal } from "decimal.js";
import { showAlert } from "@/core/feedback/showAlert";
import type { InputFormatter } from "@/core/formats/amountInputFormatters";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { BalanceLimitController } from "../BalanceLimitController";
import { BalanceLimitForm } from "./BalanceLimitForm";

const say = (key: string) => translate(`USER.USER_PAGE.DEPOSIT_LIMITS.TAB.WITHDRAWAL.${key}`);

/** Up to 999,999.99. A higher one, set elsewhere, can be shortened. */
const sixDigits: InputFormatter = (before, after) =>
  /^\d{7}/.test(after.text) && after.text.length >= before.text.length ? before : after;

export function WithdrawalLimitTab() {
  const controller = useController(BalanceLimitController);
  const ask = (amount: Decimal) =>
    showAlert(say("CONFIRM.TITLE"), {
      subtitle: say("CONFIRM.SUBTITLE"),
      primaryAction: {
        label: say("CONFIRM.CONFIRM_BUTTON"),
        style: "ok",
        // Sends the amount with which the alert was opened, whatever the field holds by now.
        onPressed: () => controller.setWithdrawalLimit(amount),
      },
      lastAction: { label: say("CONFIRM.CANCEL_BUTTON"), style: "cancel" },
    });
  // With 999999 in the field, a seventh digit makes the text longer, so `sixDigits` keeps the old
  // one; cutting 12345678 to 1234567 makes it shorter and passes.
  return (
    <BalanceLimitForm
      header={say("HEADER")}
      policy={say("POLICY")}
      label={say("TEXT_FIELD.LABEL")}
      note={say("TEXT_FIELD.DESCRIPTION")}
      button={say("BUTTON.TITLE")}
      formatters={[sixDigits]}
      onSave={ask}
    />
  );
}
