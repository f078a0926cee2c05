import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";

/** Tells the player why something that they wanted wasn't done. */
export function showRefusal({ errorText }: Pick<CustomCorvexAnswer, "errorText">) {
  showAlert(translate("USER.USER_ALERTS.ERROR_TITLE"), {
    subtitle: errorText || translate("CORVEX_ERRORS.DEFAULT"),
    style: "destructive",
    isError: true,
  });
}
