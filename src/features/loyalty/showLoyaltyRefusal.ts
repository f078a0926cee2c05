import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";

/** Why points bought nothing. */
export const showLoyaltyRefusal = ({ errorText }: Pick<CustomCorvexAnswer, "errorText">) =>
  showAlert(translate("LOYALTY_PROGRAM.SHOW_ALERT.ERROR"), {
    subtitle: errorText || translate("CORVEX_ERRORS.DEFAULT"),
    style: "destructive",
    isError: true,
  });
