import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { showAlert } from "@/core/feedback/showAlert";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { translate } from "@/core/localization/translate";

const textOf = (key: string, args?: Readonly<Record<string, string>>) =>
  translate(`USER.USER_PAGE.DEPOSIT_LIMITS.SUCCESS_DIALOG.${key}`, args);

/**
 * The text of the alert after a player has set limits. `effectDate`: when higher limits come into force,
 * in epoch seconds.
 */
export const sayWhatCounts = (effectDate?: number): string =>
  effectDate === undefined
    ? textOf("SUB_TITLE")
    : textOf("HIGHER", { date: formatEpochSeconds(effectDate) });

/**
 * Shows the result of an order. `title`: text keys. `findEffectDate`: what `MoneyLimits.compare`
 * returns.
 */
export function tellLimitOutcome(
  answer: CustomCorvexAnswer,
  title: { readonly inForce: string; readonly refused: string },
  findEffectDate?: (answer: CustomCorvexAnswer) => number | undefined,
) {
  if (answer.error) {
    showAlert(translate(title.refused), {
      subtitle: answer.errorText || translate("CORVEX_ERRORS.DEFAULT"),
    });
    return;
  }
  showAlert(translate(title.inForce), {
    subtitle: sayWhatCounts(findEffectDate?.(answer)),
    result: { outcome: "done" },
  });
}
