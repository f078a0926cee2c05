import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";

/** Tells what came of an order, under the title that its keys name: in force, or refused. */
export function tellLimitOutcome(
  { error, errorText }: CustomCorvexAnswer,
  title: { readonly inForce: string; readonly refused: string },
) {
  if (error) {
    showAlert(translate(title.refused), {
      subtitle: errorText || translate("CORVEX_ERRORS.DEFAULT"),
    });
    return;
  }
  showAlert(translate(title.inForce), {
    subtitle: translate("USER.USER_PAGE.DEPOSIT_LIMITS.SUCCESS_DIALOG.SUB_TITLE"),
    result: { outcome: "done" },
  });
}
