import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";

/** The player's proof didn't get through, and why. */
export const explainFailure = (subtitle: string) =>
  showAlert(translate("USER.USER_PAGE.VERIFY_ERROR_DIALOG"), {
    subtitle,
    style: "destructive",
    isError: true,
  });
