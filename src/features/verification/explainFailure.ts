import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";

/** Shows that a verification has failed, and why. */
export const explainFailure = (subtitle: string) =>
  showAlert(translate("USER.USER_PAGE.VERIFY_ERROR_DIALOG"), {
    subtitle,
    style: "destructive",
    isError: true,
  });
