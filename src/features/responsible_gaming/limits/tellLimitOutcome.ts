/*
 * Turns the backend's answer to an order into one alert: a refusal shows the backend's own text,
 * or a default one if that is empty, and any other answer is told as done.
 */
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";

/** Shows the result of an order. `title`: text keys. */
export function tellLimitOutcome(
  answer: CustomCorvexAnswer,
  title: { readonly inForce: string; readonly refused: string },
) {
  if (answer.error) {
    showAlert(translate(title.refused), {
      subtitle: answer.errorText || translate("CORVEX_ERRORS.DEFAULT"),
    });
    return;
  }
  showAlert(translate(title.inForce), {
    subtitle: translate("USER.USER_PAGE.DEPOSIT_LIMITS.SUCCESS_DIALOG.SUB_TITLE"),
    result: { outcome: "done" },
  });
}
